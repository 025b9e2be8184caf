using static Fivelane.Game.TileVal;

namespace Fivelane.Tests;

/// <summary>
/// Whether a ball dies is a table; what a player sees is a model. Here they must agree: everything that stands on a tile is passed at the pace
/// of the fastest world, and a ball may touch it just where it kills.
/// </summary>
public class PropReachTests
{
    const int RowsEach = 16, PropsPerLevel = 15;
    const float Pace = 8.4f, Rolling = 0.5f, Leaping = 1.75f, Above = 2.3f;

    /// <summary>What can't look as it kills; no level has them.</summary>
    static readonly HashSet<TileVal> deceptive =
    [
        BeanLv44_Hand, // kills by what it does to the ball, not by the table
        EnemyLv25GyroscopeLeft, EnemyLv25GyroscopeRight, // its arms go round, and kill on two sides
        EnemyTurretDown, EnemyTurretFragileDown, // shines towards the player, and kills to its right
        EnemyLaserSliderLeft, EnemyLaserSliderRight, // slides on after it has heated its column
        SecondFloor_594_Laser, // belongs under another floor
        EnemyRadioTower, EnemyRadioTowerFragile, // heats its own cell, too, and heat spares who leaps
        EnemyPillar4, EnemyPillar2Safe, EnemyPillar3Safe, // sinks while the ball is in its gap
        Lv10LeaningGeneralCube3, // three cubes high, and yet it spares who leaps
        EnemyBinaryLeftOffset, EnemyBinaryRightOffset, EnemyBinaryLeftFragileOffset, EnemyBinaryRightFragileOffset, // stands beside the path
        EnemyBinaryMiniLeftOffset, EnemyBinaryMiniRightOffset, EnemyBinaryMiniLeftFragileOffset, EnemyBinaryMiniRightFragileOffset,
    ];

    [Theory, MemberData(nameof(Sets), DisableDiscoveryEnumeration = true)]
    public void Props_stand_on_the_cells_where_they_kill(int world, int[] codes)
    {
        var complaints = new List<string>();
        foreach (int[] some in codes.Chunk(PropsPerLevel))
        {
            int[] part = [(int)TileVal.Ground, .. some]; // leaves the first prop time to play
            using var path = new TestPath(world, [.. part.Reverse().SelectMany(Segment)]);
            for (int i = 1; i < part.Length; i++)
            {
                int row = i * RowsEach + 8;
                path.Roll(row - 0.6f, speed: Pace);
                var heat = Heat(path[row, 2]); // it ends when the ball has passed its source
                path.Roll(row + 0.4f, speed: Pace);
                if (path[row, 2] is { AdditionTransform: not null } tile && !deceptive.Contains(tile.TypeVal))
                    complaints.AddRange(Quarrels(path, tile, row, heat).Select(q => $"{(TileVal)part[i]} {q}"));
            }
            path.Roll(part.Length * RowsEach, speed: 15);
        }
        if (complaints.Count > 0) Assert.Fail(string.Join('\n', complaints));
    }

    /// <summary>No code twice.</summary>
    public static IEnumerable<TheoryDataRow<int, int[]>> Sets()
    {
        var known = new HashSet<int>();
        foreach (var (world, codes) in UsableCodes.Sets())
            if (codes.Where(known.Add).ToArray() is { Length: > 0 } fresh) yield return new(world, fresh);
    }

    /// <summary>The cells that glow because something heats them.</summary>
    static TileCoord[] Heat(Tile source) => source.AdditionTransform == null ? [] :
        [.. source.AdditionTransform.Object.GetComponentsBelow<WorldSprite>()
            .Where(mark => mark is { Name: "heat", IsDrawn: true }).Select(mark => new TileCoord(mark.Transform.Position))];

    static IEnumerable<string> Quarrels(TestPath path, Tile tile, int row, TileCoord[] heat)
    {
        var contact = new Contact(tile.AdditionTransform!.Object);
        // The bricks of an old game reach over lanes where they spare a leaping ball.
        bool overhangs = tile.animType is >= TileAnimType.BrickDownOneLine01 and <= TileAnimType.BrickDownOneLine08;
        // Two cubes are as high as a leap at its highest.
        float leap = Hazards.Of(tile.dangerType).Kills == KillRule.Pillar ? Above + 0.2f : Leaping;
        for (int r = row - 6; r < row + RowsEach - 8; r++)
            for (int column = 0; column < 5; column++)
                foreach (bool leaps in (bool[])[false, true])
                {
                    bool kills = path.Kills(r, column, leaps);
                    // Where it kills, the ball may meet it anywhere in the cell; where not, it must pass through the middle.
                    bool touches = kills
                        ? contact.Along(column + 0.5f, r + 0.1f, r + 0.95f, leaps ? Leaping : Rolling, 0.4f) || leaps
                            && contact.Along(column + 0.5f, r + 0.1f, r + 0.95f, Above, 0.4f)
                        : contact.Along(column + 0.5f, r + 0.45f, r + 0.56f, leaps ? leap : Rolling, leaps ? 0.4f : 0.32f);
                    touches |= !leaps && heat.Contains(new(column, r));
                    if (kills != touches && !(overhangs && leaps && touches))
                        yield return $"{(kills ? "kills where nothing is" : "is in the way but spares")} a {(leaps ? "leaping" : "rolling")} ball "
                            + $"{r - row} rows ahead, {column - 2} columns to the right";
                }
    }

    static IEnumerable<string> Segment(int code) =>
        Enumerable.Range(0, RowsEach).Select(line => line == RowsEach - 1 ? "182,1,1,1,1" : line == RowsEach - 1 - 8 ? $"1,1,{code},1,1"
            : "1,1,1,1,1");
}
