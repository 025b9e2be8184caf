namespace Fivelane.Game;

/// <summary>Fills its sprite from the foot up, as far as a floor of the tower is climbed.</summary>
public sealed class TowerFill : Component
{
    const float Seconds = 2;

    int height;
    float from, to, now, elapsed = Seconds;
    Action? finished;

    public void Show(float share)
    {
        (from, to, elapsed, finished) = (share, share, Seconds, null);
        Draw(share);
    }

    public void Run(float share, Action finished) => (from, to, elapsed, this.finished) = (now, share, 0, finished);

    protected override void OnCreate() => height = GetComponent<Sprite>()!.Height;

    protected override void OnUpdate()
    {
        if (elapsed >= Seconds) return;
        elapsed += Time.UnscaledDelta;
        Draw(from + (to - from) * Curve.EaseInOut.At(MathF.Min(1, elapsed / Seconds)));
        if (elapsed >= Seconds) finished?.Invoke();
    }

    void Draw(float share)
    {
        now = share;
        GetComponent<Sprite>()!.Height = Math.Max(1, (int)MathF.Round(share * height));
        GetComponent<Sprite>()!.Alpha = share > 0 ? 1 : 0;
    }
}
