namespace Fivelane.Engine;

/// <summary>
/// Pulls its object to a local position, fast at first and then ever slower. A scroll view keeps its visible part in place meanwhile.
/// The target may be shifted in flight; switching the component off or removing it leaves the object where it is.
/// </summary>
public sealed class SpringMove : Component, IAnimated
{
    public Vector3 Target;
    /// <summary>How much of the way is done, per second.</summary>
    public float Strength = 10;
    public Action? Finished;

    /// <summary>Starts a spring on the object, or sends the present one elsewhere.</summary>
    public static SpringMove Begin(SceneObject o, Vector3 target, float strength = 10)
    {
        var spring = o.GetComponent<SpringMove>() ?? o.AddComponent<SpringMove>();
        (spring.Target, spring.Strength, spring.Finished, spring.Enabled) = (target, strength, null, true);
        return spring;
    }

    public void Advance()
    {
        var way = Target - Transform.LocalPosition;
        bool arrived = way.LengthSquared() < 0.01f;
        if (!arrived) way *= 1 - MathF.Exp(-Strength * Time.UnscaledDelta);
        var scroll = GetComponent<ScrollView>();
        if (scroll is null) Transform.LocalPosition += way;
        else scroll.Move(new Vector2(way.X, way.Y));
        if (!arrived) return;
        Enabled = false;
        scroll?.Arrive();
        Guard.Run(Finished);
    }

    protected internal override void OnEnable() => Animations.Add(this);
    protected internal override void OnDisable() => Animations.Remove(this);
}
