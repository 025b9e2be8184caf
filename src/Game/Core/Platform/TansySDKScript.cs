namespace Fivelane.Game;

/// <summary>The front of the publisher's services, of which a desktop has none: what they are told only goes into the log.</summary>
public static class TansySDKScript
{
    public static void ChangeGameLanguage(string code) => Log.Message($"{code}: Change game language");
}
