namespace Fivelane.Game;

/// <summary>
/// When a prop shows itself, plays its clip and is put away. All distances are rows between ball and prop, negative behind the
/// ball. The clip runs on time, so it starts early enough to be in its deadly pose when the ball arrives.
/// </summary>
public sealed record ClipWindow(float PlayDistance, string Clip = "anim1")
{
    /// <summary>Nothing happens further away.</summary>
    public float MaxDistance { get; init; } = 18;
    public float StartDistance { get; init; } = -3;
    public float ResetDistance { get; init; } = -15;

    /// <summary>A prop seen first when it is nearer than this does not play any more.</summary>
    public float PlayUntil { get; init; } = float.NegativeInfinity;

    /// <summary>The prop is hidden until it is this near.</summary>
    public float ShowDistance { get; init; } = float.PositiveInfinity;

    /// <summary>The prop is hidden until its clip starts.</summary>
    public bool IsRevealed { get; init; }

    /// <summary>The tile's sound starts with the clip, if it has one.</summary>
    public bool HasSound { get; init; }

    /// <summary>For props that strike after a while.</summary>
    public ClipImpact? Impact { get; init; }

    /// <summary>Stays where the clip left it when it is put away.</summary>
    public bool KeepsPlace { get; init; }

    /// <summary>Turns into place with its tilted ground.</summary>
    public bool Rotates { get; init; }
}

/// <summary>The strike of a prop that has played, felt by the camera when the ball is this near.</summary>
public sealed record ClipImpact(float Distance, float Strength, bool HasSound, bool WithEffect);
