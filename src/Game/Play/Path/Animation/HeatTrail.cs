namespace Fivelane.Game;

/// <summary>Marks the cells that a beam heats: its children lie on one row each, from the beam's own row towards the ball.</summary>
public sealed class HeatTrail : Component
{
    /// <summary>How far before the middle of its tile a beam begins.</summary>
    public const float BeamStart = 0.3f;

    /// <summary>The light above the marks.</summary>
    public WorldSprite[] Beams = [];

    /// <summary>There is nothing to mark where there is no ground.</summary>
    public void Show(int row, bool hasGround)
    {
        if (row < Transform.ChildCount && Transform.GetChild(row).GetComponent<WorldSprite>() is { } mark) mark.IsDrawn = hasGround;
    }

    /// <summary>The light ends where its heat does.</summary>
    public void EndAfter(int rows)
    {
        float half = (rows - 0.5f - BeamStart) / 2;
        foreach (var beam in Beams)
        {
            beam.Size.Y = half;
            beam.Transform.LocalPosition = beam.Transform.LocalPosition with { Y = -BeamStart - half };
        }
    }
}
