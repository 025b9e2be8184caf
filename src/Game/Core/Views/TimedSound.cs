namespace Fivelane.Game;

/// <summary>Is heard once, some time after its object has appeared: what moves by itself in a layout sounds by itself, too.</summary>
public sealed class TimedSound : Component
{
    public string Sound = "";
    public float Delay;
    float waited;

    protected override void OnEnable() => waited = 0;

    protected override void OnUpdate()
    {
        if (waited >= Delay) return;
        waited += Time.UnscaledDelta;
        if (waited >= Delay) UiSounds.Play(Sound);
    }
}
