namespace Fivelane.Game;

/// <summary>
/// A second line of landmarks on either side, so far from the path that only a wide window shows it.
/// Worlds whose first line leaves much land open name one in their face. Poor devices have neither line.
/// </summary>
public sealed class SecondLine : Component
{
    const float RowsBehind = 8;

    /// <summary>How deep below the path a landmark begins, and how far it has come up once the camera is there.</summary>
    const float Depth = 18, Rise = 12;

    /// <summary>How far the line stands from the path's middle, and the rows from one landmark to the next.</summary>
    public float Aside = 13.5f, Step = 7;

    WorldFace? face;
    Landmark[] landmarks = [];

    /// <summary>Where each one stands. Those with even numbers stand to the right.</summary>
    float[] rows = [];

    protected override void OnLateUpdate()
    {
        if (!ReferenceEquals(face, WorldFaces.Current)) Change(face = WorldFaces.Current);
        if (landmarks.Length == 0 || Camera.Main is not { } camera) return;
        float first = camera.Transform.Position.Y - RowsBehind, length = rows.Length / 2 * Step;
        for (int i = 0; i < rows.Length; i++)
        {
            int side = i % 2;
            var node = Transform.GetChild(i);
            float row = (i / 2 + side / 2f) * Step;
            row += MathF.Ceiling((first - row) / length) * length;
            if (row != rows[i]) Wear(node, landmarks[Math.Abs((int)(row / Step)) % (landmarks.Length / 2) * 2 + side]);
            rows[i] = row;
            float near = Easing.Power(1 - (row - first) / length, easeIn: false, easeOut: true, 2);
            node.LocalPosition = new Vector3(TileBoard.PathCentre + (side == 0 ? Aside : -Aside), row, Depth - near * Rise);
            node.GetChild(0).LocalAngles = Landmark.WheelAngles;
        }
    }

    void Change(WorldFace? face)
    {
        landmarks = DeviceQualityChecker.QualityIsNotPour && face?.Beyond is { } beyond
            ? WorldFaces.LandmarksOf("Base/World/Landmarks/" + beyond) : [];
        rows = new float[Transform.ChildCount];
        Array.Fill(rows, float.NaN);
        foreach (var node in Transform.Children) node.Object.SetActive(landmarks.Length > 0);
    }

    static void Wear(Transform node, Landmark landmark)
    {
        node.GetComponent<Renderer>()!.Mesh = landmark.Mesh;
        var wheel = node.GetChild(0);
        wheel.GetComponent<Renderer>()!.Mesh = landmark.Wheel;
        wheel.LocalPosition = landmark.Hub;
    }
}
