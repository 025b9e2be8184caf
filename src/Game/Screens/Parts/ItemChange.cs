namespace Fivelane.Game;

/// <summary>Shows "+3" or "−1" beside a count (style "item-change"): it rises and fades, and whatever waits for it goes on.</summary>
public sealed class ItemChange : Component
{
    const float Height = 60;

    public float Seconds = 0.5f;

    Vector3? place;
    Action? finished;
    float elapsed;

    public void Show(int change, Action? finished = null)
    {
        (this.finished, elapsed) = (finished, 0);
        GetComponent<Label>()!.Write(change < 0 ? "−" + -change : "+" + change);
        Object.SetActive(true);
        Rise();
    }

    protected override void OnUpdate()
    {
        elapsed = elapsed > 0 && Input.PressBegan ? Seconds : elapsed + Time.UnscaledDelta;
        Rise();
        if (elapsed < Seconds) return;
        Object.SetActive(false);
        finished?.Invoke();
    }

    void Rise()
    {
        float share = Curve.EaseOut.At(MathF.Min(1, elapsed / Seconds));
        Transform.LocalPosition = (place ??= Transform.LocalPosition) + new Vector3(0, Height * share, 0);
        GetComponent<Widget>()!.Alpha = 1 - MathF.Pow(share, 4);
    }
}
