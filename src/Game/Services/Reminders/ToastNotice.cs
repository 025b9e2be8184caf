using System.Runtime.Versioning;
using System.Security;
using System.Text;
using System.Threading.Tasks;
using Microsoft.Win32;

namespace Fivelane.Game;

/// <summary>A toast of Windows. It outlives this program: a click follows a link that belongs to the game, and Windows starts that.</summary>
public sealed class ToastNotice(WakeCall call, string picture) : INotice
{
    const string Link = "fivelane", Classes = @"Software\Classes\";

    public Task<NoticeClick?> Show(PlannedReminder reminder, Action shown)
    {
        if (OperatingSystem.IsWindows()) Register(reminder.world);
        string script = Convert.ToBase64String(Encoding.Unicode.GetBytes(Script(reminder))); // so coded, nothing in it needs quotes
        SystemCommand.Run("powershell.exe", ["-NoProfile", "-NonInteractive", "-EncodedCommand", script]);
        shown();
        return Task.FromResult<NoticeClick?>(null);
    }

    internal static string Script(PlannedReminder reminder)
    {
        string toast = $"""
            <toast activationType="protocol" launch="{Link}:"><visual><binding template="ToastGeneric">
            <text>{Escape(reminder.title)}</text><text>{Escape(reminder.message)}</text></binding></visual></toast>
            """;
        return $"""
            $null = [Windows.UI.Notifications.ToastNotificationManager, Windows.UI.Notifications, ContentType = WindowsRuntime]
            $null = [Windows.Data.Xml.Dom.XmlDocument, Windows.Data.Xml.Dom.XmlDocument, ContentType = WindowsRuntime]
            $xml = New-Object Windows.Data.Xml.Dom.XmlDocument
            $xml.LoadXml('{toast.Replace("'", "''")}')
            $toast = [Windows.UI.Notifications.ToastNotification]::new($xml)
            [Windows.UI.Notifications.ToastNotificationManager]::CreateToastNotifier('{App.PackageId}').Show($toast)
            """;
    }

    /// <summary>Both keys belong to the user; no administrator, no shortcut, no installation.</summary>
    [SupportedOSPlatform("windows")]
    void Register(int world)
    {
        using (var names = Registry.CurrentUser.CreateSubKey($@"{Classes}AppUserModelId\{App.PackageId}"))
        {
            names.SetValue("DisplayName", App.ProductName);
            names.SetValue("IconUri", picture);
            // nobody answers to it; it keeps the notification in the list
            names.SetValue("CustomActivator", "{6B1F1D0E-5C1B-4E0B-9C55-3A2F7B0E51D7}");
        }
        using var link = Registry.CurrentUser.CreateSubKey(Classes + Link);
        link.SetValue("", "URL:" + App.ProductName);
        link.SetValue("URL Protocol", "");
        using var command = link.CreateSubKey(@"shell\open\command");
        // any web page can follow the link, and must not bring arguments along
        command.SetValue("", WindowsLine.Of([call.Program, .. call.ArgumentsToPlay(world)]));
    }

    static string Escape(string text) => SecurityElement.Escape(text);
}
