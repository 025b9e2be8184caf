/*
 * Collects the last progress, gems and best mark of the current world into a dictionary, with a
 * ready-made title for sharing. The title always has the progress, while gems appear only when
 * there are some.
 */
namespace Fivelane.Game;

/// <summary>What a recorded run tells about itself when it is shared.</summary>
static class SharedVideo
{
    public static Dictionary<string, object> Describe()
    {
        int world = CurrentWorld.Index, progress = WorldProgressStore.GetLastProgress(world), gems = WorldProgressStore.GetLastGems(world);
        bool highscore = WorldProgressStore.WasNewBest(world);
        var about = new Dictionary<string, object>
        {
            ["World"] = LevelDesigner.WorldName,
            ["Progress"] = progress,
            ["Highscore"] = highscore,
            ["Title"] = $"{(highscore ? "New Highscore of " : "I scored ")}{progress}% in World {LevelDesigner.WorldName}"
                + $"{GemsText(gems)} #{GameManager.HashTag}",
        };
        if (gems > 0) about["Gems"] = gems;
        return about;
    }

    /// <summary>
    /// Order matters: one gem is caught first, so it reads "with 1 gem" even where the world has
    /// only one or two. With 10 in the world, 9 gives "missing only 1 gem!" and 8 gives "with 8
    /// gems".
    /// </summary>
    static string GemsText(int gems)
    {
        if (gems <= 0) return "";
        if (gems == 1) return ", with 1 gem";
        int missing = LevelInfoService.Instance.GetDiamondCount(CurrentWorld.Num) - gems;
        return missing == 0 ? ", with ALL gems!" : missing == 1 ? ", missing only 1 gem!" : $", with {gems} gems";
    }
}
