namespace Fivelane.Game;

/// <summary>Finds out why a file couldn't be written, and tells the player what he can do about it until he has said that he knows.</summary>
public sealed class NativeErrorHandler
{
    const int DiskFull = 1000, NotAllowed = 1001, SavedByNewer = 1002, ProgressUnread = 1003, ProgressLost = 1004;

    readonly Dictionary<int, int> confirmCounts = [];

    /// <summary>Any thread may call it. Of failures that follow from each other only the first is told.</summary>
    public void HandleFileError() => MainThread.Post(Explain);

    /// <summary>For moments when the player can read: tells him when his progress is not being saved, or was damaged.</summary>
    public void TellOfProgress()
    {
        if (Prefs.IsRefused || Prefs.IsLost) HandleFileError();
    }

    void Explain()
    {
        long missing = 0;
        if (Views.IsOpen(ViewNames.DialogYesViewModule)) return;
        if (!StorageSpace.IsWritable()) Tell(NotAllowed);
        else if (!StorageSpace.IsCanMem(ServerUrls.MinFreeSpaceMB, ref missing)) Tell(DiskFull, missing);
        else if (Prefs.IsRefused)
            Tell(Prefs.Fault switch { PrefsFault.Newer => SavedByNewer, PrefsFault.Unread => ProgressUnread, _ => NotAllowed });
        else if (Prefs.IsLost) Tell(ProgressLost);
    }

    void Tell(int error, long missing = 0)
    {
        if (Singleton<TableRegistry>.Instance.GetErrorTable().GetById(error) is not { } row
            || confirmCounts.GetValueOrDefault(error) > row.RepeatLimit)
            return;
        string message = string.Format(LanguageManager.GetText(row.MessageTextId), missing);
        UITools.ShowYesDialog(message, LanguageManager.GetText(row.ThirdTextId), () => OnDialogConfirmed(error), tall: false);
    }

    void OnDialogConfirmed(int error)
    {
        confirmCounts[error] = confirmCounts.GetValueOrDefault(error) + 1;
        if (error == DiskFull) Downloads.Present.StopDownloadQueues();
    }
}
