namespace Fivelane.Game;

/// <summary>What a level offers, by level number; nothing for a level without a row.</summary>
public sealed partial class LevelInfoService : Singleton<LevelInfoService>
{
    const int AnyWorld = -1;

    public int GetDiamondCount(int levelId) => Row(levelId)?.diamondCount ?? 0;
    public int GetCrownCount(int levelId) => Row(levelId)?.crownCount ?? 0;

    /// <summary>Only a full set of three counts as crowns to show.</summary>
    public bool HasCrowns(int levelId) => GetCrownCount(levelId) > 2;

    public Color GetCrownFrontColor(int world) => ColorOf(crownFrontData, world);
    public Color GetCrownBackColor(int world) => ColorOf(crownBackData, world);

    static LevelTableRecord? Row(int levelId) => Singleton<TableRegistry>.Instance.GetLevelTable().GetById(levelId);

    static Color ColorOf(Dictionary<int, Color> colors, int world) => colors.TryGetValue(world, out var color) ? color : colors[AnyWorld];
}
