namespace Fivelane.Game;

// Whether the ball dies on this tile: a look-up, not a collision.
public sealed partial class Tile
{
    const float BridgeMargin = 0.3f;

    /// <summary>Above this height the ball that comes down from the second floor can't be hit yet.</summary>
    const float FallDownSafeHeight = -2.5f;

    /// <summary>Whether the tile carries any danger at all; asked before the closer test.</summary>
    public bool CanKillBall =>
        state.fakeDangerType is { } fake ? fake != TileAdditionType.Null
        : state.secondDangerType is { } second ? second != DeathType.Null
        : dangerType != TileAdditionType.Null;

    /// <summary>Whether the ball dies here now, and of what. Some dangers leave their mark on the tile by being asked.</summary>
    public bool ShouldKillBall(bool isJumping, Vector3 ballPosition, out TileAdditionType danger)
    {
        danger = state.fakeDangerType ?? dangerType;
        if (IsHidden)
        {
            state.IsFallen = true;
            return false;
        }
        int stage = 0;
        try
        {
            bool hit = Hits(danger, isJumping, ballPosition);
            stage = 1;
            if (hit && IsSlider && AnimTransform != null) hit = IsNearAcross(AnimTransform, ballPosition);
            stage = 2;
            return OnSecondFloor(hit, isJumping);
        }
        catch (Exception e)
        {
            SetAsHarmless(); // or the next frame would end here too
            throw new InvalidOperationException(
                $"===>Tile.ShouldKillBall==>{stage}==>AnimTransformNull:{AnimTransform == null}==>GeoTransformNull:{GeoTransform == null}"
                + $"=>RootTransformNull{RootTransform == null}==>dangerType:{danger}==>worldNum:{CurrentWorld.Num}"
                + $":percent:{FinishManager.ProgressPercent}==>ifBallKilled:{GameManager.debugBallKilled}==>{e.Message}", e);
        }
    }

    bool Hits(TileAdditionType danger, bool isJumping, Vector3 ball)
    {
        var hazard = Hazards.Of(danger);
        if (IsSecondFloor && hazard.Upper != DeathType.Null)
        {
            state.secondDangerType = hazard.Upper; // the ball below it passes
            return false;
        }
        switch (hazard.Kills)
        {
            case KillRule.Never: return false;
            case KillRule.Always: return true;
            case KillRule.Rolling: return !isJumping;
            case KillRule.InAir: return isJumping;
            case KillRule.Reach: return TypeVal == TileVal.EnemyPillarLaser || AdditionPrefabID.GeoType == GeoType.EnemyPlane || !isJumping
                && IsInReach(ball);
            case KillRule.AirAtCentre: return isJumping && IsAtCentre(ball);
            case KillRule.Tall: return !isJumping || IsAtCentre(ball);
            case KillRule.RollingIntoPart: return !isJumping && AnimTransform != null && IsNearAcross(AnimTransform!, ball);
            case KillRule.Crusher: return !isJumping && dangerType == TileAdditionType.Crusher;
            case KillRule.Pillar: return IsHitByPillar(isJumping);
            case KillRule.Breakable: return !isJumping && !Ball.breakEnable;
            case KillRule.OffCentre: return MathF.Abs(Ball.Position.X - RootTransform!.LocalPosition.X) >= BridgeMargin;
            case KillRule.Closed: return !state.IsShootBall;
            case KillRule.RollingWhileClosed: return !isJumping && !state.IsShootBall;
            case KillRule.GivesWay:
                state.IsFallen = true;
                return false;
            case KillRule.DroppingGround:
                if (TypeVal == TileVal.EnemyFloaterAirFallGround) state.IsFallen = true;
                else state.Traits &= ~TileTraits.Airborne;
                return false;
            default:
                EngineLog.Error($"Error CEH_UAT - attempt to check enemy hit against non-enemy tile {Name} "
                    + $"of type {PrefabID} and anim/enemyType {animType}");
                return false;
        }
    }

    bool IsHitByPillar(bool isJumping) => TypeVal switch
    {
        TileVal.EnemyPillar3 or TileVal.EnemyPillar4Safe or TileVal.EnemyPillarLaser => true,
        TileVal.EnemyPillar4 or TileVal.EnemyPillar3Safe => isJumping,
        _ => !isJumping && dangerType is not (TileAdditionType.PillarSafe or TileAdditionType.PillarSafeSlider),
    };

    bool IsInReach(Vector3 ball)
    {
        if (RootTransform == null) return true;
        var at = RootTransform.Position;
        return state.hitRangeY is { } along
            ? MathF.Abs(at.Y - ball.Y) <= along : state.hitRangeX is not { } across || MathF.Abs(at.X - ball.X) <= across;
    }

    /// <summary>A hazard without ground stands on the tile's own node.</summary>
    bool IsAtCentre(Vector3 ball) =>
        (GeoTransform.OrNull() ?? RootTransform.OrNull()) is { } at && MathF.Abs(at.Position.Y - ball.Y) <= BallRules.EnemyHitMarginDepth;

    static bool IsNearAcross(Transform part, Vector3 ball) => MathF.Abs(part.Position.X - ball.X) <= BallRules.EnemyRollerHitMargin;

    /// <summary>A ball up there meets other dangers than the one on the path.</summary>
    bool OnSecondFloor(bool hit, bool isJumping)
    {
        float height = Ball.Position.Z;
        var ball = Ball.Present.OrNull()?.state;
        if (height <= BallRules.SecondHeight)
            hit = state.secondDangerType switch
            {
                null => false,
                DeathType.RollOnDeath => true,
                DeathType.JumpToDeath => ball == BallState.SecondJumping,
                DeathType.NotJumpToDeath => ball != BallState.SecondJumping,
                _ => hit,
            };
        else if (IsSecondFloor && !isJumping) state.IsFallen = true;
        return hit && (ball != BallState.SecondFloorFallDown || height > FallDownSafeHeight);
    }

    /// <summary>A place to land on for sure.</summary>
    public bool IsSafe =>
        type == TileType.Jump || IsMobileTrigger && IsMover || HasPickup && pickupType is not (PickupType.BigFloater or PickupType.StarFloater);

    /// <summary>A place to land on, if the next rows are no worse.</summary>
    public bool IsMaybeSafe =>
        type == TileType.Ground
        || (IsDangerous ? dangerType is TileAdditionType.FloaterGround or TileAdditionType.CrusherSafe
            : IsFragile ? groundType is TileSurface.FragileChecker or TileSurface.FragileRow
            : IsSlider);

    /// <summary>Endangers a tile of this segment.</summary>
    public void SetDangerAt(int row, int column, TileAdditionType danger)
    {
        if (VisibleTileAt(row, column) is not { } tile) return;
        tile.dangerType = danger;
        tile.state.IsDangerous = true;
    }

    /// <summary>What threatens a ball on the second floor.</summary>
    public void SetSecondDangerAt(int row, int column, DeathType danger)
    {
        if (VisibleTileAt(row, column) is { } tile) tile.state.secondDangerType = danger;
    }

    Tile? VisibleTileAt(int row, int column) => NeighbourAt(row, column) is { IsHidden: false } tile ? tile : null;

    /// <summary>A tile of this tile's own segment.</summary>
    internal Tile? NeighbourAt(int row, int column)
    {
        var board = TileBoard.Present;
        return board.HasTile(SegmentIndex, row, column) ? board.TileAt(SegmentIndex, row, column) : null;
    }
}
