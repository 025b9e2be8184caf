namespace Fivelane.Game;

/// <summary>
/// Moves the tiles near the ball. A tile registers when its row is shown; from then on its pose follows from how far the ball is,
/// so that a hazard always does the same at the same distance. This file holds the registry.
/// </summary>
public static partial class TileAnimator
{
    /// <summary>Rows in sight, from behind the ball to the last one shown.</summary>
    const int UsualRows = 36;

    /// <summary>Only ever grows; rows that were emptied serve again.</summary>
    static readonly List<AnimatedRow> animatedRows = [.. Enumerable.Range(0, UsualRows).Select(_ => new AnimatedRow())];

    /// <summary>The ball's position as the tiles see it; after its death it runs on.</summary>
    public static Vector3 BallPos;

    public static void Add(
        SegmentTileIndex index, TileAnimType animType, Tri animVariant = default, Direction direction = Direction.Null, float? value = null)
    {
        var row = RowOf(index) ?? FreeRow(index);
        for (int i = 0; i < row.KeyCount; i++)
        {
            var key = row.KeyAt(i);
            if (key.index != index || TileOf(index) is { IsHidden: true }) continue;
            Replace(key, animType, animVariant, direction, value);
            return;
        }
        row.AddKey(index, animType, animVariant, direction, value);
    }

    /// <summary>Exchanges a tile's animation; what is not given stays. The new one starts from its beginning.</summary>
    public static void Alter(SegmentTileIndex index, TileAnimType animType, Tri? animVariant = null, Direction? direction = null, float? value = null)
    {
        if (RowOf(index) is not { } row)
        {
            EngineLog.Error($"TLAN: ERROR: Was unable to find animated tile {index} to alter its AnimType to {animType}\n{ListAnimatedTiles()}");
            return;
        }
        int at = KeyOf(row, index);
        if (at < 0) return;
        var key = row.KeyAt(at);
        row.RemoveKeyAt(at);
        row.AddKey(index, animType, animVariant ?? key.animVariant, direction ?? key.direction, value ?? key.value);
    }

    /// <summary>Ends a tile's animation; what slides may go on sliding.</summary>
    public static void TryRemove(SegmentTileIndex index, bool keepSliding = true)
    {
        if (RowOf(index) is not { } row) return;
        for (int i = 0; i < row.KeyCount; i++)
            if (row.KeyAt(i).index.Z == index.Z)
            {
                if (keepSliding) RemoveKey(row, i);
                else row.RemoveKeyAt(i);
                return;
            }
    }

    /// <summary>Forgets all tiles.</summary>
    public static void Clear()
    {
        foreach (var row in animatedRows)
        {
            if (LevelDesigner.CurrentWorldData.RewindsProps) LeaveClips(row);
            row.Clear();
        }
    }

    public static string ListAnimatedTiles() => animatedRows.Count == 0 ? "Null" : string.Join('\n', animatedRows);

    /// <summary>Decides what becomes of a tile that is animated already and is to animate in another way.</summary>
    static void Replace(TileAnimKey key, TileAnimType animType, Tri animVariant, Direction direction, float? value)
    {
        switch (animType)
        {
            case TileAnimType.PickupCollect or TileAnimType.StarCollect:
                TileOf(key.index)?.ScorePickup();
                break;
            case TileAnimType.Faller or TileAnimType.Jump when key.animType is TileAnimType.Pickup or TileAnimType.Star
                && Ball.Present.OrNull()?.state != BallState.SecondFloorRolling:
                TileOf(key.index)?.ScorePickup();
                Alter(key.index, animType, animVariant, direction, value);
                break;
            case TileAnimType.Faller when key.animType == TileAnimType.Crusher:
                Alter(key.index, TileAnimType.CrusherFaller);
                break;
            case var _ when key.animType is TileAnimType.MoveJumpLeft or TileAnimType.MoveJumpRight or TileAnimType.GroundTileLeft
                or TileAnimType.GroundTileRight
                or TileAnimType.GroundTileBefore or TileAnimType.GroundTileAfter or TileAnimType.Bean_604_Level50_PipeOut:
                Alter(key.index, animType, value: value);
                break;
            default:
                Log.Message($"TLAN: WARNING: Tried to add multiple coppies of tile {key.index} to animatedRows. "
                    + $"New animType: {animType}, old animType {key.animType}");
                break;
        }
    }

    static void RemoveKey(AnimatedRow row, int i)
    {
        ref var key = ref row.KeyAt(i);
        if (key.animType is TileAnimType.RiserSlider or TileAnimType.TowerSlider or TileAnimType.TreeSlider or TileAnimType.PalmTreeSlider
            or TileAnimType.LaserSlider or TileAnimType.SpotlightSlider or TileAnimType.PickupSlider or TileAnimType.StarSlider
            or TileAnimType.EnemyPokerTreeSlider)
        {
            Log.Message($"TLAN: DEBUG: Replacing tile's animation {key.index} from {key.animType} to {TileAnimType.Slider}");
            key.animType = TileAnimType.Slider;
        }
        else row.RemoveKeyAt(i);
    }

    static AnimatedRow? RowOf(SegmentTileIndex index)
    {
        foreach (var row in animatedRows)
            if (row.IsRowOf(index)) return row;
        return null;
    }

    static AnimatedRow FreeRow(SegmentTileIndex index)
    {
        AnimatedRow? free = null;
        foreach (var row in animatedRows)
            if (row.IsEmpty)
            {
                free = row;
                break;
            }
        if (free is null) animatedRows.Add(free = new AnimatedRow());
        free.Rekey(index);
        return free;
    }

    static int KeyOf(AnimatedRow row, SegmentTileIndex index)
    {
        for (int i = 0; i < row.KeyCount; i++)
            if (row.KeyAt(i).index == index) return i;
        return -1;
    }

    static Tile? TileOf(SegmentTileIndex index) => TileBoard.Present.HasTile(index) ? TileBoard.Present.TileAt(index) : null;

    static void LeaveClips(AnimatedRow row)
    {
        for (int i = 0; i < row.KeyCount; i++)
        {
            if (TileOf(row.KeyAt(i).index)?.newAnimTrasFromAnimation.OrNull() is not { } player) continue;
            player.Sample();
            player.Object.SetActive(false);
        }
    }
}
