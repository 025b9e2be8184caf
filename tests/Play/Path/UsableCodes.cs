using Fivelane.Levels;

namespace Fivelane.Tests;

/// <summary>Which tile codes the levels of a world may use: those whose pieces its pools hold under each of its themes.</summary>
static class UsableCodes
{
    static readonly int[] all = [.. Enum.GetValues<TileVal>().Select(code => (int)code).Where(code => TileCodes.Find(code) is not null)];
    static readonly int[][] worlds = [.. LevelWorld.All.Select(world => PiecesInSight.CodesWithPieces(world, all).ToArray())];
    static readonly int[] everywhere = [.. all.Where(code => worlds.All(codes => codes.Contains(code)))];

    /// <summary>What a world has and some other one hasn't.</summary>
    public static int[] OwnOf(int world) => [.. worlds[world - 1].Except(everywhere)];

    /// <summary>Each set of codes with a world that uses it; what every world has is tried on plain and on loose ground.</summary>
    public static IEnumerable<(int World, int[] Codes)> Sets() =>
    [
        (1, everywhere),
        (2, everywhere),
        .. LevelWorld.All.Select(world => (world.Number, Codes: OwnOf(world.Number))).DistinctBy(set => string.Join(' ', set.Codes)),
    ];
}
