namespace Fivelane.Game;

/// <summary>Chooses the picture of a world for the menus, and lets go of it.</summary>
public static class ThumbnailMaterials
{
    const int WorldOfNone = 36;

    /// <summary>
    /// The whole picture of a world that is complete on this device, the appetiser of any other.
    /// What should be a file but is none falls back to a picture of the package.
    /// </summary>
    public static Texture? GetWorldTexture(int world, string fallback)
    {
        if (world < 1) world = WorldOfNone;
        var manager = MaterialManager.m_materialManager;
        bool perfect = Modules.Find<LoginDataModule>()?.IsLevelPerfect(world) ?? false;
        if (!manager.IsReadCmr) return (perfect ? manager.WorldShowTextures : manager.WorldThumbnailTextures)[world - 1];
        if (perfect && MaterialManager.m_worldShowCmrPaths[world - 1] is var whole && ThumbnailTextureCache.FileExists(whole))
            return ThumbnailTextureCache.GetTexture(whole);
        var appetiser = MaterialManager.m_worldThumbnailCmrPaths[world - 1];
        return ThumbnailTextureCache.FileExists(appetiser) ? ThumbnailTextureCache.GetTexture(appetiser)
            : ResourceLoader.Load<Texture>(perfect ? fallback : "Base/Texture/default_world");
    }

    public static void ReleaseWorldTextures(int world)
    {
        if (world > 0 && MaterialManager.m_materialManager.IsReadCmr)
            ThumbnailTextureCache.RemoveTextures(
                MaterialManager.m_worldShowCmrPaths[world - 1].m_savePath ?? "",
                MaterialManager.m_worldThumbnailCmrPaths[world - 1].m_savePath ?? "");
        ResourceLoader.UnloadUnused();
    }
}
