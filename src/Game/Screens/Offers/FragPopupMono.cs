namespace Fivelane.Game;

/// <summary>A bar with the milestones of a level. It fills from the one to which earlier runs had led to that of the last run.</summary>
public sealed class FragPopupMono : Component
{
    /// <param name="best">What was reached in the level, in percent.</param>
    /// <param name="earned">Pieces that the last run has brought.</param>
    public void Show(int best, int earned)
    {
        var fill = GetComponent<FillTween>()!;
        (fill.From, fill.To) = MilestonesOfRun(best, earned);
    }

    /// <summary>From which milestone a run that earned pieces has led to which; the whole way where it earned none.</summary>
    internal static (float From, float To) MilestonesOfRun(int best, int earned)
    {
        var all = RoleFragCollectDataModule.Milestones;
        int reached = all.Count(m => best >= m.Percent), before = earned > 0 ? reached : 0;
        for (int left = earned; left > 0 && before > 0; before--) left -= all[before - 1].Fragments;
        return (ShareAt(before), ShareAt(reached));

        float ShareAt(int count) => count > 0 ? all[count - 1].Percent / 100f : 0;
    }
}
