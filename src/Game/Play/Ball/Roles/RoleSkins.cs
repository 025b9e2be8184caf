namespace Fivelane.Game;

/// <summary>Pictures that a part of a role wears in the worlds made for them; elsewhere it keeps the last.</summary>
/// <param name="part">May be missing.</param>
public sealed class RoleSkins(Renderer? part, params (int Theme, string Picture)[] skins)
{
    // Loaded before the run: a theme begins in the middle of it.
    readonly Texture?[] pictures = [.. skins.Select(s => ResourceLoader.Load<Texture>(s.Picture))];
    int worn;

    /// <summary>True when it has changed.</summary>
    public bool Follow(int theme)
    {
        if (theme == worn) return false;
        for (int i = 0; i < skins.Length; i++)
        {
            if (skins[i].Theme != theme) continue;
            worn = theme;
            if (part?.Material is { } material) material.MainTexture = pictures[i];
            return true;
        }
        return false;
    }

    public void Release()
    {
        ResourceLoader.UnloadPaths([.. skins.Select(s => s.Picture)]);
        ResourceLoader.UnloadUnused();
    }
}
