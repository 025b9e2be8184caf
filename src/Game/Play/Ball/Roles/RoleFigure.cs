namespace Fivelane.Game;

/// <summary>Clips of a figure; it takes no notice of what it has none for.</summary>
/// <param name="Node">The part that has them.</param>
public readonly record struct FigureMoves(string Node, string Roll, string Jump, string Leap, string Death);

/// <summary>Moves a role's figure, and that of its double along with it.</summary>
public sealed class RoleFigure(FigureMoves moves, ClipPlayer? body)
{
    /// <summary>Rows a second at which a rolling clip runs as it was made.</summary>
    const float FullSpeed = 8;

    readonly ClipState? rolling = moves.Roll == "" ? null : body?.State(moves.Roll);
    ClipPlayer? twin;
    string present = "";
    bool held;

    public void Roll()
    {
        if (!held && present != moves.Roll) Play(moves.Roll, PlayStyle.Loop);
    }

    /// <summary>Great leaps begin anew each time; small ones in a row are one.</summary>
    public void Jump(bool great)
    {
        if (great) Play(moves.Leap);
        else if (present != moves.Jump) Play(moves.Jump);
    }

    public void Die() => Play(moves.Death);

    /// <summary>Rolls as fast as the ball.</summary>
    public void Follow(float rowsPerSecond)
    {
        if (rolling is not null) rolling.Speed = rowsPerSecond / FullSpeed;
        if (twin != null && rolling is not null && twin.Current is { } copy && copy.Name == moves.Roll) copy.Speed = rolling.Speed;
    }

    /// <summary>Plays something that rolling doesn't end, until <see cref="Release"/>.</summary>
    public void Hold(string clip)
    {
        Play(clip);
        held = true;
    }

    /// <summary>Lets it roll again.</summary>
    public void Release() => (held, present) = (false, "");

    public void Stop()
    {
        body.OrNull()?.Stop();
        Release();
    }

    /// <summary>The double's figure takes up what this one does; null when the double is gone.</summary>
    public void Join(ClipPlayer? other)
    {
        twin = other;
        if (other == null || body?.Current is not { } clip || other.State(clip.Name) is not { } copy) return;
        (other.Style, copy.Time) = (body.Style, clip.Time);
        other.Play(clip.Name);
    }

    public void Play(string clip, PlayStyle style = PlayStyle.Once)
    {
        if (clip == "") return;
        (present, held) = (clip, false);
        Start(body);
        Start(twin);

        void Start(ClipPlayer? player)
        {
            if (player == null) return;
            player.Stop();
            player.Style = style;
            player.Play(clip);
        }
    }
}
