namespace Fivelane.Game;

/// <summary>
/// Shows a world and what the player has reached in it, as far as these parts lie below it: "picture", "name", "title" for a name as large as the
/// world has it, "percent", "gem", "gems" and "most_gems", "crowns" with the style "world-crown", "star_1" to "star_6" for how hard it is.
/// </summary>
public sealed class WorldCard : Component
{
    Dictionary<string, SceneObject>? parts;

    public int Level { get; private set; }

    public void Show(int level)
    {
        Level = level;
        parts ??= UITools.BuildChildMap(Object);
        int index = level - 1;
        var world = WorldQueries.FindWorld(LoginDataModule.AllWorlds, level);
        Part<WorldPicture>("picture")?.Show(level);
        Part<Label>("name")?.Say(LoginDataModule.NameOf(level));
        if (world is not null) SetLevelName(world.m_skinFonts);
        Part<Label>("percent")?.Write($"{WorldProgressStore.GetBestProgress(index)}%");
        Part<Label>("gems")?.Write(WorldProgressStore.GetBestGems(index));
        Part<Label>("most_gems")?.Write($"/{LevelInfoService.Instance.GetDiamondCount(level)}");
        if (Part<Sprite>("gem") is { } gem) gem.Color = MaterialManager.GemColorOf(level);
        parts.GetValueOrDefault("crowns")?.SetActive(LevelInfoService.Instance.GetCrownCount(level) > 0);
        SetCrownNum(WorldProgressStore.GetBestCrowns(index));
        SetCrownColorByWorld(level);
        for (int i = 1; Part<Sprite>($"star_{i}") is { } star; i++) star.Object.SetActive(i <= (int?)world?.m_LevelDifficulty);
    }

    /// <summary>Names differ in length, and so in size.</summary>
    void SetLevelName(SkinFonts font)
    {
        if (Part<Label>("title") is not { } title) return;
        title.Say(font.m_levelNameLanguageID);
        title.FontSize = font.m_levelNameFontSize;
    }

    void SetCrownNum(int earned)
    {
        for (int i = 1; Part<Sprite>($"crown_{i}") is { } crown; i++)
        {
            crown.Object.SetActive(i <= earned);
            Part<Sprite>($"crown_back_{i}")!.Object.SetActive(i > earned);
        }
    }

    void SetCrownColorByWorld(int level)
    {
        for (int i = 1; Part<Sprite>($"crown_{i}") is { } crown; i++)
        {
            crown.Color = LevelInfoService.Instance.GetCrownFrontColor(level);
            Part<Sprite>($"crown_back_{i}")!.Color = LevelInfoService.Instance.GetCrownBackColor(level);
        }
    }

    T? Part<T>(string name) where T : Component => parts!.GetValueOrDefault(name)?.GetComponent<T>();
}
