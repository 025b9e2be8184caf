/*
 * Flies a model ahead of the ball, weaving across the lanes. Reset fetches it once under winter
 * rules and parks it out of the way, Show starts its arrival or departure, and Follow, called each
 * frame with the ball's coming place, moves it. Without a model the flight is still reckoned, but
 * nothing is shown.
 */
namespace Fivelane.Game;

/// <summary>Flies ahead of the ball in two winter worlds, from lane to lane, and drops presents.</summary>
sealed class GiftCarrier
{
    const int RowsAhead = 4, RowsAway = 20, RowsBetweenHops = 3;
    const float SideSpeed = 8, TimerStep = 0.2f, Tilt = 50;
    static readonly Vector3 parking = new(1000, 0, 0);

    Transform? carrier;
    ClipPlayer? animation;
    bool isActive, isLeaving, movesLeft;
    int lastHopRow = -1;
    Vector3 target, place;

    /// <summary>Counts frames: the carrier swoops in and out by them.</summary>
    float timer;

    public void Reset()
    {
        if (carrier == null && LevelDesigner.CurrentRules.IsWinter)
        {
            carrier = BufferManager.GetGeo(PrefabType.General, GeoType.GIFT_08);
            animation = carrier.OrNull()?.Find("Offset/level_33_shengdanlaoren002")?.GetComponent<ClipPlayer>();
            target = Vector3.Zero;
        }
        lastHopRow = -1;
        isActive = false;
        if (carrier == null) return;
        carrier.Object.SetActive(false);
        carrier.Position = parking;
    }

    /// <summary>Comes into sight, or leaves.</summary>
    public void Show(bool show)
    {
        // Leaving needs Follow as well, so it stays active until the carrier is out of reach.
        isActive = true;
        isLeaving = !show;
        timer = 0;
        if (!show) return;
        place = Ball.Position with { X = 0 };
        movesLeft = false;
        if (carrier == null) return;
        carrier.Object.SetActive(true);
        if (animation == null) return;
        animation.Style = PlayStyle.Loop;
        animation.Play("Gift_Anim");
    }

    /// <summary>One frame's flight ahead of a place of the ball.</summary>
    public void Follow(Vector3 at, Ball ball)
    {
        if (!isActive) return;
        if (ball.state is BallState.Exploding or BallState.Falling) isActive = false;
        // After a hop on row 8 the next comes on row 12.
        if (lastHopRow + RowsBetweenHops < Ball.RowNum) Hop(at);
        place = Motion.MoveTowards(place, target, SideSpeed * Time.Delta);
        timer += TimerStep;
        if (carrier == null) return;

        // Arriving, it closes from 20 rows to 4 in 80 frames at 0.2 a frame; leaving, it draws
        // away at the same rate.
        float ahead = isLeaving ? RowsAhead + timer : MathF.Max(RowsAhead, RowsAway - timer);
        if (isLeaving && ahead > RowsAway)
        {
            carrier.Object.SetActive(false);
            isActive = false;
        }
        // Leans more the further right it is: at x 2.5 of 5 columns it is 25 degrees, negative
        // when flying right. On its target it keeps the last lean.
        if (place.X != target.X) carrier.WorldAngles = new Vector3(0, 0, place.X / TileBoard.ColumnCount * (target.X < place.X ? Tilt : -Tilt));
        carrier.Position = new Vector3(place.X, at.Y + ahead, Ball.GroundHeight);
    }

    void Hop(Vector3 at)
    {
        // From 0 the target goes 1, 2, 3, 4, 5, turns there and comes back to 0.
        target = new Vector3(target.X + (movesLeft ? -1 : 1), at.Y + RowsAhead, at.Z);
        if (target.X >= 4.5f) movesLeft = true;
        else if (target.X <= 0.5f) movesLeft = false;
        lastHopRow = Ball.RowNum;
    }
}
