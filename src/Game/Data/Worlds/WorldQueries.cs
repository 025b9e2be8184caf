namespace Fivelane.Game;

/// <summary>Small searches over the worlds and their files. The first match counts.</summary>
public static class WorldQueries
{
    public static WorldNode? FindWorld(IEnumerable<WorldNode> worlds, int level)
    {
        foreach (var world in worlds)
            if (world.m_levelNumber == level) return world;
        return null;
    }

    /// <summary>The world of a page of the map.</summary>
    public static WorldNode? FindWorld(IReadOnlyDictionary<int, WorldNode> pages, int level) => FindWorld(pages.Values, level);

    /// <summary>The world that has the level as a child.</summary>
    public static WorldNode? FindParentWorld(IEnumerable<WorldNode> worlds, int level)
    {
        foreach (var world in worlds)
            if (world.m_childLevNums.Contains(level)) return world;
        return null;
    }

    /// <summary>The page of a level, from 1 on; 0 when it has none.</summary>
    public static int KeyOfWorld(IReadOnlyDictionary<int, WorldNode> pages, int level)
    {
        foreach (var (key, world) in pages)
            if (world.m_levelNumber == level) return key;
        return 0;
    }

    /// <summary>In bytes.</summary>
    public static long TotalFileSize(IEnumerable<DownloadFileInfo> files) => files.Sum(static f => (long)f.scale);
}
