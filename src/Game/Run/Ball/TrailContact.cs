namespace Fivelane.Game;

/// <summary>The ball leaves its trail of light only where it rolls on ground, not in the air and not beside the path.</summary>
public sealed class TrailContact : Component
{
    protected override void OnLateUpdate()
    {
        if (GetComponent<WorldTrail>() is not { } trail) return;
        var at = Ball.TilePosition;
        trail.Touches = GameManager.theBall is { IsRolling: true } && GameManager.TileBoard.TileAt(at.Y, at.X) is { IsHidden: false, IsSecondFloor: false };
    }
}
