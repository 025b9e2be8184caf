using System.Globalization;

namespace Fivelane.Game;

/// <summary>Which ways back into a run a dead ball has. Its screens ask here, and bring it back.</summary>
public static class SecondChances
{
    const int MostAtCheckpoints = 6;

    /// <summary>The run has passed a checkpoint that it may return to, and there are ways to pay for it.</summary>
    public static bool AllowCheckpoint => Checkpoint is not null
        && (GameManager.Not_Archiving || GameManager.m_Archiving_Time < Limit || ArchivePointResurrectionDataModule.AreUnlimited)
        && ArchivePointResurrectionDataModule.MayOfferCheckpointRevive();

    public static ArchivingData? Checkpoint => GameManager.m_archivingController?.m_currentArchivingData;
    public static bool HasSafePlace => GameManager.m_archivingController is { m_archivingInSituData: not null };

    static int Limit
    {
        get
        {
            string text = CloudSettingKeys.GetSetting(CloudSettingNames.ArchivingCount, MostAtCheckpoints.ToString(CultureInfo.InvariantCulture));
            if (int.TryParse(text, CultureInfo.InvariantCulture, out int most)) return most;
            EngineLog.Warning($"archiving cloud parse Error = \"{text}\" is no whole number");
            return MostAtCheckpoints;
        }
    }

    /// <summary>The run goes on. Whoever asks has been paid in this very moment, so that nothing can come between.</summary>
    public static void Revive(EArchivingType where)
    {
        GameManager.archivingType = where;
        GameManager.ArchivingEndGame();
    }

    /// <summary>The player doesn't want to go on where the ball fell.</summary>
    public static void DeclineOnTheSpot()
    {
        if (AllowCheckpoint) Views.Open(ViewNames.ArchivePointResurrectionViewModule);
        else ShowResult();
    }

    /// <summary>The run is over.</summary>
    public static void ShowResult() => Views.Open(ViewNames.ResultNormalViewModule);
}
