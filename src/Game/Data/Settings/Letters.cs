using System.Net;
using System.Text;

namespace Fivelane.Game;

/// <summary>
/// Brings what players write to the server. Nothing tells who wrote, only what the letter is about: the game's version, system and language.
/// </summary>
public static class Letters
{
    const string Path = "/qx/letter", AppId = "34";

    extension(NativeUtils native)
    {
        /// <param name="feedback">what the player wrote</param>
        /// <param name="answered">hears whether the server has it</param>
        public void SendFeedbackMessage(string feedback, Action<bool> answered)
        {
            if (!UserServerClient.IsThere || feedback.Length == 0) answered(false);
            else
                WWWLoader.SendHeaders(UserServerClient.ServerAddress + Path, Encoding.UTF8.GetBytes(FormOf(feedback)),
                    new() { ["Content-Type"] = "application/x-www-form-urlencoded" },
                    (_, reply) => answered(reply.Bytes.Length == 0), // the server takes it without a word; a hotel's log-in page has many
                    _ => answered(false), 0);
        }
    }

    static string FormOf(string feedback)
    {
        (string Name, string Value)[] fields =
        [
            ("app_id", AppId), ("type", "feedback"), ("sysversion", NativeUtils.Device.System), ("version", NativeUtils.Device.Version),
            ("syslang", LanguageManager.CurrentLanguage.ToString()), ("content", feedback),
        ];
        return string.Join('&', fields.Select(static f => $"{f.Name}={WebUtility.UrlEncode(f.Value)}"));
    }
}
