namespace Fivelane.Game;

/// <summary>A row of blocks across the path that breaks when the ball rolls through it. It keeps its geometry from run to run.</summary>
sealed class GoalMarker(bool isHighscore)
{
    enum State { Offscreen, Waiting, Visible, Ready, Shattering }

    /// <summary>Rows from which on the mark is seen, and is ready to break.</summary>
    const int VisibleFrom = 10, ReadyFrom = 1;

    /// <summary>The record lies at the row the ball reached, its mark a little beyond.</summary>
    const int HighscoreOffset = 2;

    static readonly GeoKey finishLineKey = new(PrefabType.General, GeoType.FinishLine);

    readonly float shatterDuration = isHighscore ? 1 : 4;
    GoalShard[] shards = [];
    Transform? geometry;
    State state;
    float markerX, shatterTime;

    public int Row { get; private set; }
    public bool IsShowing { get; private set; }

    /// <summary>Before a run: whole, and out of sight.</summary>
    public void Prepare(float x)
    {
        markerX = x;
        if (geometry == null && BufferManager.GetGeo(finishLineKey) is { } taken)
        {
            geometry = taken;
            shards = [.. (taken.Find("anim")?.Children ?? []).Where(c => c.Name.StartsWith("block", StringComparison.Ordinal))
                .Select((block, i) => new GoalShard(block, i, isHighscore))];
        }
        Hide();
    }

    public void ShowAt(int row)
    {
        if (IsShowing)
        {
            Log.Warning($"FGGW: WARNING: Asked to show {(isHighscore ? "highscore" : "finish")} goal twice, once at {Row} and again at {row}");
            Hide();
        }
        Row = row + (isHighscore ? HighscoreOffset : 0);
        if (geometry != null)
        {
            geometry.SetParent(null);
            geometry.Position = new Vector3(markerX, Row - 0.5f, Ball.GroundHeight);
        }
        IsShowing = true;
        state = State.Waiting;
    }

    /// <summary>One frame at a distance of the ball; true in the frame in which the ball breaks through.</summary>
    public bool Update(float distance, bool canShatter)
    {
        switch (state)
        {
            case State.Waiting when distance <= VisibleFrom: state = State.Visible; break;
            case State.Visible when distance <= ReadyFrom: state = State.Ready; break;
            case State.Ready when distance <= 0 && canShatter:
                state = State.Shattering;
                shatterTime = 0;
                bool jumping = Ball.Present.OrNull()?.IsJumping == true;
                foreach (var shard in shards) shard.Shatter(Ball.Position.X - markerX, jumping);
                return true;
            case State.Shattering:
                shatterTime += Time.Smooth;
                foreach (var shard in shards) shard.Move(Time.Smooth, shatterTime, MathF.Min(1, shatterTime / shatterDuration));
                if (shatterTime >= shatterDuration) Hide();
                break;
        }
        return false;
    }

    public void Hide()
    {
        state = State.Offscreen;
        IsShowing = false;
        foreach (var shard in shards) shard.Restore();
        if (geometry != null) BufferManager.HoldGeo(geometry, resetLocal: true);
    }
}
