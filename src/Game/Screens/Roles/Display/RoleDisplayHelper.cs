namespace Fivelane.Game;

/// <summary>
/// Shows a role off: its model, how it stands, and what it does there. The roles differ in <see cref="Show"/> and <see cref="Tick"/>.
/// </summary>
public abstract class RoleDisplayHelper(SceneObject rootObject, DeviceQuality quality)
{
    const float SpinFactor = 50, BobHeight = 0.1f, BobSeconds = 3;

    /// <summary>By quality. The last is finer than any that rolls, since it is so much larger here.</summary>
    static readonly string[] bodies = ["BallQuad", "BallGeo_LowPoly", "BallGeo_Shown"];

    SceneObject? geometry;
    RoleParts? body;
    ClipPlayer? figure;
    Quaternion standing = Quaternion.Identity;
    float bobTime;

    public SceneObject rootObject { get; } = rootObject;
    public DeviceQuality quality { get; } = quality;

    /// <summary>How fast it turns, for those that do.</summary>
    public float spinSpeed { get; init; }

    protected RoleParts whole { get; } = new(rootObject);

    /// <summary>Parts of the body that is shown.</summary>
    protected RoleParts Body => body ??= new(GetGeometry());
    protected bool IsActing => figure is { IsPlaying: true };

    public SceneObject GetGeometry() => geometry ??= whole.Find(bodies[(int)quality])!;

    /// <summary>The node that leans the body; what a role's pose needs beyond its place is set there.</summary>
    public SceneObject GetGeometryParent() => GetGeometry().Transform.Parent!.Object;

    /// <summary>Once, after the model was hung up.</summary>
    public virtual void Show()
    {
        whole.Show("BallGeo_HighPoly", false);
        foreach (string name in bodies) whole.Show(name, name == bodies[(int)quality]);
    }

    /// <summary>Every frame.</summary>
    public virtual void Tick()
    {
        GetGeometry().Transform.Rotate(new Vector3(spinSpeed * SpinFactor * Time.Delta, 0, 0));
        Bob();
    }

    public virtual void Release() => SceneObject.Destroy(rootObject);

    /// <summary>Turns it about the upright axis, from how it stands by itself.</summary>
    public void Turn(float degrees) => rootObject.Transform.LocalRotation = Angles.ToRotation(0, degrees, 0) * standing;

    protected void Bob()
    {
        bobTime += Time.Delta;
        float height = BobHeight * MathF.Sin(bobTime * MathF.Tau / BobSeconds);
        rootObject.Transform.LocalPosition = new Vector3(0, height, rootObject.Transform.LocalPosition.Z);
    }

    protected void Stand(Vector3 place, Vector3 angles = default, Vector3? lean = null)
    {
        rootObject.Transform.LocalPosition = place;
        rootObject.Transform.LocalRotation = standing = Angles.ToRotation(angles);
        if (lean is { } turned) GetGeometryParent().Transform.LocalAngles = turned;
    }

    /// <summary>Plays a clip of a part of the body from its beginning.</summary>
    protected void Act(string part, string clip, PlayStyle style = PlayStyle.Once, float speed = 1)
    {
        figure = Body.Get<ClipPlayer>(part);
        if (figure is null) return;
        figure.Stop();
        figure.Style = style;
        if (figure.State(clip) is { } state) state.Speed = speed;
        figure.Play(clip);
    }
}
