namespace Fivelane.Game;

/// <summary>The piece of path behind the menu: a ball rolls along it before the camera, and rows that fell behind come again ahead.</summary>
public sealed class PassingPath : Component
{
    const float BallAhead = 5.6f, RowsBehind = 1.5f, DegreesPerRow = 50, SwayLanes = 0.8f, SwayRows = 9;

    // Set by the scene.
    public Transform? rows, ball, land;

    float landDepth, lastY;

    protected override void OnStart() => landDepth = land!.LocalPosition.Z;

    protected override void OnLateUpdate()
    {
        if (Camera.Main is not { } camera) return;
        var eye = camera.Transform.Position;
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
