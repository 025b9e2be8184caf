namespace Fivelane.Game;

/// <summary>
/// Where the run says that it wants to be filmed. Nothing here can film, so every question is answered with no and every command leaves all
/// as it is; the screens hide their record button by that.
/// </summary>
public static class VideoSharingManager
{
    /// <summary>The server's wish; without a recorder it changes nothing.</summary>
    public static bool videoSharingEnabled;

    static RecordingState currentState = RecordingState.Configuring;

    public static bool IsEnabled => false;
    public static bool IsRecording => false;
    public static bool IsRecordingPaused => false;
    public static bool HasRecorded => IsEnabled && currentState == RecordingState.HasRecorded;
    public static bool DeviceCanSupportRecording => false;

    public static void Reset() => currentState = RecordingState.Waiting;

    public static void Initialize() { }
    public static void StartRecording() { }
    public static void SetMetaData(Dictionary<string, object> about) { }
    public static void StopRecording() { }
    public static void StopRecording(Dictionary<string, object> about) { }
    public static void PauseRecording() { }
    public static void ResumeRecording() { }
    public static void PlayRecording() { }
    public static void ShareRecording() { }
}
