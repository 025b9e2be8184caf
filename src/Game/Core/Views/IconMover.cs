namespace Fivelane.Game;

/// <summary>Lets its widget show that something was won: it pops up, waits a moment, and flies to where it is counted, which bumps.</summary>
public sealed class IconMover : Component
{
    const float PopEnd = 0.22f, Leave = 0.32f, Arrive = 0.77f, BumpEnd = 0.95f;
    const float SmallAtEnd = 0.6f;

    static readonly Curve pop = Curve.Polyline((0, 0), (0.14f, 1.2f), (PopEnd, 1));
    static readonly Curve bump = Curve.Polyline((Arrive, 1), (Arrive + 0.06f, 1.18f), (BumpEnd, 1));

    Transform? count;
    Vector3 from;
    float elapsed;
    Action? arrived;

    /// <summary>Starts anew from a place in the world of the screens.</summary>
    /// <param name="count">Where it is counted; without one it only pops up.</param>
    /// <param name="arrived">The count may change now.</param>
    public void Fly(Vector3 from, Transform? count, Action? arrived = null)
    {
        Rest();
        (this.from, this.count, this.arrived, elapsed) = (from, count, arrived, 0);
        Object.SetActive(true);
        Show();
    }

    protected override void OnUpdate()
    {
        bool wasOnItsWay = elapsed < Arrive;
        elapsed = wasOnItsWay && elapsed > 0 && Input.PressBegan ? Arrive : elapsed + Time.UnscaledDelta;
        Show();
        if (wasOnItsWay && elapsed >= Arrive) arrived?.Invoke();
        if (elapsed < BumpEnd) return;
        Rest();
        Object.SetActive(false);
    }

    protected override void OnDisable() => Rest();

    void Show()
    {
        float share = Math.Clamp((elapsed - Leave) / (Arrive - Leave), 0, 1);
        share = Curve.EaseInOut.At(share);
        Transform.Position = count.Exists() ? Vector3.Lerp(from, count.Position, share) : from;
        Transform.LocalScale = elapsed < Arrive ? new Vector3(pop.At(elapsed) * (1 - (1 - SmallAtEnd) * share)) : Vector3.Zero;
        if (elapsed >= Arrive && count.Exists()) count.LocalScale = new Vector3(bump.At(elapsed));
    }

    /// <summary>A count that was bumping keeps its size.</summary>
    void Rest()
    {
        if (elapsed >= Arrive && count.Exists()) count.LocalScale = Vector3.One;
    }
}
