namespace Fivelane.Game;

/// <summary>
/// What the ball leaves on the path: its trail only where it rolls on ground, not in the air and not beside the path; and its shadow, once the
/// ball itself can be seen.
/// </summary>
public sealed class GroundContact : Component
{
    public WorldTrail? Trail;
    public CastShadow[] Spots = [];

    protected override void OnLateUpdate()
    {
        var at = Ball.TilePosition;
        bool isInPortal = GameManager.PortalStart && !GameManager.GameStarted;
        foreach (var spot in Spots) spot.IsDrawn = !isInPortal;
        if (Trail != null) Trail!.Touches = GameManager.theBall is { IsRolling: true } && GameManager.TileBoard.TileAt(at.Y, at.X) is { IsHidden: false, IsSecondFloor: false };
    }
}
