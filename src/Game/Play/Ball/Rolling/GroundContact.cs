namespace Fivelane.Game;

/// <summary>
/// What the ball leaves on the path: its trail only where it rolls, not in the air;
/// its shadow, once the ball itself can be seen. Neither hangs over a gap.
/// </summary>
public sealed class GroundContact : Component
{
    public WorldTrail? Trail;
    public CastShadow[] Spots = [];

    (Material? Material, Color Color)? worldsOwn;

    /// <summary>The trail of a role; without one the ball leaves the world's.</summary>
    public void Wear(RoleTrail? role)
    {
        if (Trail == null) return;
        worldsOwn ??= (Trail.Material, Trail.Color);
        (Trail.Material, Trail.Color) = role == null ? worldsOwn.Value : (role.Material, role.Color.WithAlpha(worldsOwn.Value.Color.A));
    }

    protected override void OnLateUpdate()
    {
        bool isInPortal = GameManager.PortalStart && !GameManager.GameStarted;
        foreach (var spot in Spots)
        {
            var end = spot.End;
            spot.IsDrawn = !isInPortal && HasGround((int)MathF.Floor(end.X), (int)MathF.Floor(end.Y));
        }
        if (Trail == null) return;
        Trail!.Touches = Ball.Present is { IsRolling: true } && HasGround(Ball.TilePosition.X, Ball.TilePosition.Y);
        if (!GameManager.GameStarted) Trail.Clear(); // that of a short run would lie before the new one
    }

    /// <summary>Beside the path there is none, nor far away, where a fallen ball waits for the next run.</summary>
    static bool HasGround(int column, int row) =>
        TileBoard.Present.IsValidRowColumn(row, column) && TileBoard.Present.TileAt(row, column) is { IsHidden: false, IsSecondFloor: false };
}
