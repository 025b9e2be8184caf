/*
 * Tells which cells a prop makes dangerous, as offsets from its own tile. The table is written by
 * shape, with animations that share a shape in one row; ByKind turns it once into an array indexed
 * by animation, so Of needs no search. Tile.MarkNeighbours reads the result and marks each cell,
 * taking Upper instead of Danger when the prop's tile is on the second floor and Upper is set. At,
 * Upper and RingAhead only build the arrays. These are shared by all tiles, so Of gives them out
 * as read-only spans.
 */
using static Fivelane.Game.DeathType;
using static Fivelane.Game.TileAdditionType;
using N = Fivelane.Game.TileAnimType;

namespace Fivelane.Game;

/// <summary>
/// A cell that a prop endangers beside its own: rows ahead and columns to the right of it. A prop on the second floor may have
/// another effect up there.
/// </summary>
public readonly record struct DangerMark(TileAdditionType Danger, int Rows, int Columns, DeathType Upper = DeathType.Null);

/// <summary>Cells that props reach with more than their own tile, by their animation.</summary>
public static class DangerMarks
{
    /// <summary>
    /// Pairs are rows first, then columns: for a prop in row 20, column 2, (0, -1) is the cell to
    /// its left in column 1 and (3, 0) is row 23 of the same column. A mark at (0, 0) puts the
    /// danger on the prop's own tile. Rows with several dangers are joined by spreads, as for
    /// EnemyLv34GiftBox2, with Danger on its right and EnemyLv32LightLeft on its left. RingAhead
    /// covers rows -1 to 3 and columns -2 to 2 without the inner nine, which leaves 16 cells.
    /// </summary>
    static readonly (DangerMark[] Marks, N[] Kinds)[] table =
    [
        (At(Danger, (0, 1), (0, -1)),
            [N.EnemyRetroSnaker01, N.EnemyRetroSnaker02, N.EnemyLv26Door, N.EnemyLv26Castle, N.EnemyLv26Pillars2, N.EnemyLv28Wall,
            N.EnemyLv28Wall2, N.EnemyLv28Doors, N.EnemyLv28Doors2, N.EnemyLv30Vampire, N.EnemyLv32Door, N.EnemyLv34Lutou,
            N.EnemyLv34Door2, N.EnemyLv37Gear, N.EnemyLv40Bug, N.EnemyLv44AD, N.EnemyLv46JiguanAnimation,
            N.Enemy_551_Level48DoorDie, N.Enemy_565_Level48CenterLeft, N.Enemy_580_Level48baizhong, N.Enemy_582_Level48CenterRight,
            N.Enemy_601_Level50_DoorDie]),
        (At(Danger, (0, -1)),
            [N.EnemySnakerWallRight, N.EnemyLv37RobotLeft, N.EnemyLv37KeyboardLeft, N.EnemyLv40PyramidLeft, N.EnemyLv40_CrossLeft,
            N.EnemyLv42PendulumLeft, N.EnemyLv42TrojanLeft, N.Enemy_560_Level48ClubLeft, N.Enemy_577_Level48zhuziRight]),
        (At(Danger, (0, 1)),
            [N.EnemySnakerWallLeft, N.EnemyChrisCard_Environmental, N.EnemyLv37RobotRight, N.EnemyLv37KeyboardRight,
            N.EnemyLv40PyramidRight, N.EnemyLv40_CrossRight, N.EnemyLv42PendulumRight, N.EnemyLv42TrojanRight,
            N.Enemy_560_Level48ClubRight, N.Enemy_567_Level48dunzi, N.Enemy_576_Level48zhuziLeft]),
        (At(Danger, (-1, 0), (-2, 0), (-3, 0), (-4, 0)), [N.EnemySnakerFrontMove]),
        (RingAhead(), [N.EnemySnakerCoiled01]),
        (At(Danger, (3, 0), (4, -1), (4, 1), (5, 0)), [N.EnemyGhostFormation1]),
        (At(Danger, (2, 0), (4, -1), (4, 1), (6, 0)), [N.EnemyGhostFormation2]),
        (At(EnemyLv32LightLeft, (0, -2), (0, 2), (1, -1), (1, 1)), [N.EnemyDoorOpen, N.EnemyDoorClose]),
        (At(Danger, (0, -1), (0, 1)), [N.EnemyChrisCard_Snowman, N.EnemyChrisCard_Reindeer, N.EnemyChrisCard_SantaClaus]),
        (At(Danger, (0, -2), (0, 2), (0, -1), (0, 1)), [N.EnemyChrisCard_Spirit]),
        (At(Danger, (0, -2), (0, -1), (0, 1)), [N.EnemyChrisCard_GingerbreadMan]),
        (At(Danger, (0, -1), (0, 1), (1, 0), (-1, 0)), [N.RotateChristmasTree]),
        (At(Danger, (0, -1), (0, -2), (0, 1)), [N.EnemyLv25SoundLeft]),
        (At(Danger, (0, 1), (0, 2), (0, -1)), [N.EnemyLv25SoundRight]),
        (At(Danger, (2, 2), (2, -2), (-2, 2), (-2, -2)), [N.EnemyLv25AirEye]),
        (At(Danger, (0, 0), (0, 1), (0, -1)), [N.EnemyLv25Sound3]),
        (At(Danger, (1, 0), (2, 0), (3, 0), (4, 0), (5, 0)), [N.EnemyLv25Spring]),
        (At(Danger, (-1, 1), (-1, -1)), [N.EnemyLv26God1]),
        (At(Danger, (0, 0)), [N.EnemyLv26FirePlace]),
        (At(TallTree, (0, -1)), [N.BeanLv28BasketballStandsLeft]),
        (At(TallTree, (0, 1)), [N.BeanLv28BasketballStandsRight]),
        (At(FloaterAir, (0, 0)), [N.EnemyLv28HatPlayer]),
        (At(Danger, (4, 0)), [N.EnemyLv28Tyre]),
        (At(TallTree, (0, 1), (0, -1)), [N.EnemyLv28NetDie]),
        (At(Danger, (-1, 0)), [N.EnemyLv30Frankenstein, N.EnemyLv30Tombstone, N.EnemyLv30Pumpkin2]),
        (At(TallTree, (0, 2), (0, -2)), [N.EnemyLv30Door]),
        (At(Danger, (2, 0)), [N.EnemyLv30MoveAfterTile, N.EnemyLv40PyramidBack]),
        (At(Danger, (-2, 0)), [N.EnemyLv30MoveBeforeTile]),
        (At(EnemyLv26Dici, (-1, 0), (1, 0)), [N.EnemyLv32VerticalLever]),
        (At(FloaterAir, (0, 1), (0, -1)), [N.EnemyLv32AirWheel]),
        (At(EnemyLv26Dici, (0, 1), (0, -1)), [N.EnemyLv32HorizontalLever]),
        (At(EnemyLv26Dici, (-1, 0), (-2, 0), (-3, 0)), [N.EnemyLv32Cannon]),
        (At(EnemyLv32LightLeft, (0, -1)), [N.EnemyLv34FirePlace, N.Enemy_557_Level48clockRight, N.Enemy_564_Level48Right]),
        (At(EnemyLv32LightLeft, (0, 1), (0, -1)),
            [N.EnemyLv34Door1, N.EnemyLv40Door, N.EnemyLv46door, N.EnemyLv46door2, N.Enemy_550_Level48DoorLife, N.Enemy_600_Level50_Door]),
        (At(Danger, (1, 1), (-1, -1), (1, -1), (-1, 1), (0, 1), (0, -1), (1, 0), (-1, 0)), [N.EnemyLv34FatherChristmas]),
        ([.. At(Danger, (0, 1)), .. At(EnemyLv32LightLeft, (0, -1))], [N.EnemyLv34GiftBox2]),
        (At(EnemyLv26Dici, (0, 2)), [N.EnemyLv34LollipopRight, N.EnemyLv42MonocycleRight]),
        (At(EnemyLv26Dici, (0, -2)), [N.EnemyLv34LollipopLeft, N.EnemyLv42MonocycleLeft]),
        (At(TallTree, (0, 1), (0, -1), (0, 2), (0, -2)), [N.EnemyLv37Door]),
        (At(EnemyLv32LightLeft, (0, 1)), [N.EnemyLv40Eye, N.Enemy_556_Level48clockLeft, N.Enemy_563_Level48Left, N.Enemy_570_Level48dunzi]),
        ([.. At(Danger, (0, 2), (0, -2), (1, 2), (1, -2), (-1, 2), (-1, -2)), .. At(EnemyLv32LightLeft, (-1, 0), (1, 0))],
            [N.EnemyLv40Triangle]),
        (At(Danger, (0, -1), (0, 1), (2, 0)), [N.EnemyLv42ThreeGlass]),
        (At(EnemyLv32LightLeft, (1, -1), (1, 1)), [N.EnemyLv42FieryRings]),
        (At(EnemyLv32LightLeft, (0, -1), (0, -2), (0, 1), (0, 2)), [N.EnemyLv42Door]),
        (At(Danger, (1, -1)), [N.EnemyLv44TriangularLeft]),
        (At(Danger, (1, 1)), [N.EnemyLv44TriangularRight]),
        ([.. At(EnemyLv32LightLeft, (1, -1), (1, 1)), .. At(FloaterAir, (1, 0)), .. At(EnemyLv32LightLeft, (-1, 1), (-1, -1))],
            [N.Enemy_555_Level48door]),
        (Upper(RollOnDeath, At(Enemy_598_Level50_ShanziRight, (0, -1))), [N.Enemy_598_Level50_ShanziRight]),
        (Upper(RollOnDeath, At(Enemy_598_Level50_ShanziRight, (0, 1))), [N.Enemy_599_Level50_ShanziLeft]),
        ([.. At(EnemyLv32LightLeft, (0, -1), (1, -1), (1, 0)), .. At(Danger, (1, 1), (0, 1))], [N.Enemy_611_Level50_3Years]),
        (Upper(RollOnDeath, [.. At(EnemyLv32LightLeft, (0, -1), (1, -1), (1, 0)), .. At(Danger, (1, 1)), .. At(EnemyLv32LightLeft, (0, 0))]),
            [N.Enemy_612_Level50_star]),
        (Upper(NotJumpToDeath, At(Danger, (1, -1))), [N.Enemy_633_Level52_Guiwawa_Right]),
        (Upper(NotJumpToDeath, At(Danger, (1, 1))), [N.Enemy_635_Level52_Guiwawa_Left]),
        (Upper(NotJumpToDeath, At(Danger, (0, -1))),
            [N.Enemy_637_Level52_Nanguaren_Left, N.Enemy_649_Level52_Hand_Left, N.Enemy_653_Level52_Dianju_Left]),
        (Upper(NotJumpToDeath, At(Danger, (0, 1))),
            [N.Enemy_639_Level52_Nanguaren_Right, N.Enemy_651_Level52_Hand_Right, N.Enemy_655_Level52_Dianju_Right]),
        (Upper(RollOnDeath, At(Danger, (0, 1), (0, -1))),
            [N.Enemy_657_Level52_Door1, N.Enemy_659_Level52_Door2, N.Enemy_661_Level52_Door3]),
    ];

    /// <summary>
    /// Must stay below table: static fields are set in the order of the text, so further up ByKind
    /// would find table still null and throw, which makes the whole class unusable.
    /// </summary>
    static readonly DangerMark[][] marks = ByKind();

    /// <summary>A spinning top comes in from the side that it faces away from.</summary>
    static readonly DangerMark[] topFacingLeft = At(Danger, (0, 1), (-1, 0)), topFacingRight = At(Danger, (0, -1), (-1, 0));

    /// <summary>
    /// EnemyLv25Gyroscope is answered before the lookup because its cells depend on the facing; a
    /// table row for it would be ignored. Facing left, it marks the cell to its right and the one
    /// behind it; any facing but Left gets the other set.
    /// </summary>
    public static ReadOnlySpan<DangerMark> Of(N animation, Direction facing) =>
        animation != N.EnemyLv25Gyroscope ? marks[(int)animation] : facing == Direction.Left ? topFacingLeft : topFacingRight;

    static DangerMark[][] ByKind()
    {
        // N.Null has to be the highest value of the enum, or an animation above it would fall
        // outside the array.
        var all = new DangerMark[(int)N.Null + 1][];
        // Kinds without a row share one empty array, so callers can loop over the result without a
        // null check.
        Array.Fill(all, []);
        // An animation listed in two rows keeps only the cells of the later one; the sets are not
        // merged. To change the cells of one kind, move it to a row with the right shape.
        foreach (var (cells, kinds) in table)
            foreach (var kind in kinds) all[(int)kind] = cells;
        return all;
    }

    /// <summary>
    /// Gives all cells the same danger and leaves Upper at Null, so that Danger counts on the
    /// second floor as well.
    /// </summary>
    static DangerMark[] At(TileAdditionType danger, params (int Rows, int Columns)[] cells) =>
        Array.ConvertAll(cells, c => new DangerMark(danger, c.Rows, c.Columns));

    /// <summary>
    /// Returns changed copies with the same death on all cells, whatever their danger.
    /// Enemy_612_Level50_star on the ground thus spreads two different dangers, while on the second
    /// floor all five of its cells get RollOnDeath.
    /// </summary>
    static DangerMark[] Upper(DeathType death, DangerMark[] cells) => Array.ConvertAll(cells, c => c with { Upper = death });

    /// <summary>The border of five by five cells around the one ahead.</summary>
    static DangerMark[] RingAhead() =>
        [.. from row in Enumerable.Range(-1, 5) from column in Enumerable.Range(-2, 5)
            where row is -1 or 3 || column is -2 or 2
            select new DangerMark(Danger, row, column)];
}
