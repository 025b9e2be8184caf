namespace Fivelane.Game;

/// <summary>The piece of path behind the menu: a ball rolls along it before the camera, and rows that fell behind come again ahead.</summary>
public sealed class PassingPath : Component
{
    const float BallAhead = 5.05f, RowsBehind = 1.5f, DegreesPerRow = 50, SwayLanes = 0.6f, SwayRows = 9;

    static readonly Vector3 start = new(TileBoard.PathCentre, -1, -4);

    // Set by the scene.
    public Camera? eye;
    public Transform? rows, ball, body;

    float lastY;
    WorldFace? face;

    /// <summary>The one that the menu has; null during a run.</summary>
    public static PassingPath? Current { get; private set; }

    /// <summary>Carries the camera, and with it land and horizon.</summary>
    Transform Group => eye!.Transform.Parent!;

    /// <summary>Looks at the path from its beginning on. Before, nothing is seen: it has no colours yet.</summary>
    public void Begin()
    {
        eye!.Enabled = true;
        Group.LocalPosition = start;
    }

    /// <summary>Goes on, and takes the scenery along.</summary>
    public void Roll(float rowsPerSecond)
    {
        TransformUtils.SpeedY(Group, rowsPerSecond);
        MidgroundManager.UpdateMidground(Group.Position.Y);
    }

    protected override void OnEnable() => Current = this;
    protected override void OnDisable() => Current = null;

    protected override void OnLateUpdate()
    {
        var at = Group.Position;
        bool isNewFace = !ReferenceEquals(face, WorldFaces.Current);
        face = WorldFaces.Current;
        for (int i = 0; i < rows!.ChildCount; i++)
        {
            var row = rows.GetChild(i);
            float place = i + MathF.Ceiling((at.Y - RowsBehind - i) / rows.ChildCount) * rows.ChildCount;
            if (row.LocalPosition.Y == place && !isNewFace) continue;
            row.LocalPosition = new Vector3(0, place, 0);
            Lay(row, (int)place);
        }
        float y = at.Y + BallAhead, x = at.X + SwayLanes * MathF.Sin(y / SwayRows);
        ball!.Position = new Vector3(x, y, -0.5f);
        body!.LocalRotation = Quaternion.Normalize(body.LocalRotation * Angles.ToRotation((y - lastY) * DegreesPerRow, 0, 0));
        lastY = y;
    }

    static void Lay(Transform row, int place)
    {
        for (int i = 0; i < row.ChildCount; i++)
        {
            var tile = row.GetChild(i);
            tile.GetComponent<Renderer>()!.Look = WorldFaces.LookOf(place, (int)tile.LocalPosition.X);
        }
    }
}
