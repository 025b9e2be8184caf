using static Fivelane.Game.GeoType;

namespace Fivelane.Game;

/// <summary>The scenery of the 75 themes.</summary>
static class MidgroundTable
{
    static readonly MidgroundConfig
        flatBlocks = new(5, 15, 0, 12, 4, Block1), manyFlatBlocks = new(5, 15, 0, 12, 2, Block1),
        nearBlocks = new(8, 15, 2, 7, 2, Block2), walls = new(7.5f, 27, 4, 9, 0, Block3L, Block3R),
        rareTowers = new(7.75f, 21, 0, 10, 12, Block4L, Block4R), towers = new(8, 15, 2, 7, 2, Block5),
        houses = Rare(8, Block8L, Block8R), dunes = Rare(8, midground9, midground9), pyramids = Rare(8, midground10L, midground10R),
        palaces = Rare(8, midground11L, midground11R), ruins = Rare(8, midground12L, midground12R), terraces = Rare(8, midground13L, midground13R),
        deepTerraces = Rare(12, midground13L, midground13R), islands = Rare(14, midground14), groves = Rare(12, midground15),
        shafts = Rare(8, midground16), cubes = Rare(8, midground19, midground19);

    /// <summary>The last theme index of each stretch of themes with the same scenery.</summary>
    static readonly (int Last, MidgroundConfig Scenery)[] stretches =
    [
        (0, flatBlocks), (1, nearBlocks), (2, walls), (3, rareTowers), (4, manyFlatBlocks), (5, nearBlocks), (6, manyFlatBlocks), (8, towers),
        (10, flatBlocks), (11, houses), (13, dunes), (14, pyramids), (15, palaces), (16, ruins), (19, terraces), (20, manyFlatBlocks),
        (21, islands), (23, groves), (25, shafts), (27, groves), (28, terraces), (32, deepTerraces), (35, cubes), (37, shafts), (38, pyramids),
        (39, flatBlocks), (52, shafts), (53, rareTowers), (74, shafts),
    ];

    /// <summary>By theme index.</summary>
    public static MidgroundConfig[] Create() =>
        [.. Enumerable.Range(0, stretches[^1].Last + 1).Select(theme => stretches.First(s => theme <= s.Last).Scenery)];

    static MidgroundConfig Rare(float depth, params GeoType[] kinds) => new(depth, 12, 2, 12, 6, kinds);
}
