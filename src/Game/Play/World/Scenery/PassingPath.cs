namespace Fivelane.Game;

/// <summary>The piece of path behind the menu: a ball rolls along it before the camera, and rows that fell behind come again ahead.</summary>
public sealed class PassingPath : Component
{
    const float BallAhead = 5.6f, RowsBehind = 1.5f, DegreesPerRow = 50, SwayLanes = 0.8f, SwayRows = 9;

    static readonly Vector3 start = new(PathCentre, -1, -4);

    const float PathCentre = 2.5f;

    // Set by the scene.
    public Camera? eye;
    public Transform? rows, ball, land;

    float landDepth, lastY;

    /// <summary>The one that the menu has; null during a run.</summary>
    public static PassingPath? Current { get; private set; }

    /// <summary>Looks at the path from its beginning on. Before, nothing is seen: it has no colours yet.</summary>
    public void Begin()
    {
        eye!.Enabled = true;
        eye.Transform.LocalPosition = start;
    }

    /// <summary>Goes on, and takes the scenery along.</summary>
    public void Roll(float rowsPerSecond)
    {
        TransformUtils.SpeedY(eye!.Transform, rowsPerSecond);
        MidgroundManager.UpdateMidground(eye.Transform.Position.Y);
    }

    protected override void OnEnable() => Current = this;
    protected override void OnDisable() => Current = null;
    protected override void OnStart() => landDepth = land!.LocalPosition.Z;

    protected override void OnLateUpdate()
    {
        var eye = this.eye!.Transform.Position;
        land!.Position = new Vector3(eye.X, eye.Y, landDepth);
        for (int i = 0; i < rows!.ChildCount; i++)
        {
            var row = rows.GetChild(i);
            float place = i + MathF.Ceiling((eye.Y - RowsBehind - i) / rows.ChildCount) * rows.ChildCount;
            if (row.LocalPosition.Y != place) row.LocalPosition = new Vector3(0, place, 0);
        }
        float y = eye.Y + BallAhead, x = eye.X + SwayLanes * MathF.Sin(y / SwayRows);
        ball!.Position = new Vector3(x, y, -0.5f);
        ball.LocalRotation = Quaternion.Normalize(ball.LocalRotation * Angles.ToRotation((y - lastY) * DegreesPerRow, 0, 0));
        lastY = y;
    }
}
