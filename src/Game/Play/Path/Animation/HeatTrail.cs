namespace Fivelane.Game;

/// <summary>Marks the cells that a beam heats: its children lie on one row each, from the beam's own row towards the ball.</summary>
public sealed class HeatTrail : Component
{
    /// <summary>There is nothing to mark where there is no ground.</summary>
    public void Show(int row, bool hasGround)
    {
        if (row < Transform.ChildCount && Transform.GetChild(row).GetComponent<WorldSprite>() is { } mark) mark.IsDrawn = hasGround;
    }
}
