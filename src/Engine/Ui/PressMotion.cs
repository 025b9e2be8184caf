namespace Fivelane.Engine;

/// <summary>Lets a button sink towards its foot under the finger and spring back. What others write to its transform meanwhile holds.</summary>
sealed class PressMotion : IAnimated
{
    static readonly Curve down = Curve.Straight(0, 1, 0.06f, 0.96f);
    static readonly Curve up = Curve.Polyline((0, 0.96f), (0.08f, 1.03f), (0.16f, 1));

    Button? button;
    Curve curve = down;
    float time;
    Vector3 restScale, restPosition, shownScale, shownPosition;

    public void Start(Button pressed, bool isDown)
    {
        (button, curve, time) = (pressed, isDown ? down : up, 0);
        Animations.Add(this);
    }

    public void End()
    {
        if (button is null) return;
        Show(1);
        button = null;
        Animations.Remove(this);
    }

    public void Advance()
    {
        time += Time.UnscaledDelta;
        Show(curve.At(time));
        if (time < curve.Length) return;
        Animations.Remove(this);
        if (ReferenceEquals(curve, up)) End();
    }

    void Show(float size)
    {
        var t = button!.Transform;
        if (t.LocalScale != shownScale) restScale = t.LocalScale;
        if (t.LocalPosition != shownPosition) restPosition = t.LocalPosition;
        float foot = button.GetComponent<Widget>()?.LocalCorners.BottomLeft.Y ?? 0;
        t.LocalScale = shownScale = restScale * size;
        t.LocalPosition = shownPosition = restPosition + new Vector3(0, foot * restScale.Y * (1 - size), 0);
    }
}
