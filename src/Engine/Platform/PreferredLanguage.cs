using System.Runtime.InteropServices;

namespace Fivelane.Engine;

/// <summary>Asks each system for the code of its user's language. The runtime can't tell, since its own cultures are switched off.</summary>
static class PreferredLanguage
{
    const int MostLetters = 85;

    /// <summary>"de_DE.UTF-8", "zh-Hant-TW" and the like; empty when the system doesn't say.</summary>
    public static string Find()
    {
        try { return OperatingSystem.IsWindows() ? OfWindows() : OperatingSystem.IsMacOS() ? OfMac() : OfEnvironment() ?? OfFiles() ?? ""; }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException) { return ""; }
    }

    static unsafe string OfWindows()
    {
        char* name = stackalloc char[MostLetters];
        int length = LCIDToLocaleName(GetUserDefaultUILanguage(), name, MostLetters, 0);
        return new string(name, 0, Math.Max(0, length - 1));
    }

    static unsafe string OfMac()
    {
        const uint Utf8 = 0x08000100;
        nint languages = CFLocaleCopyPreferredLanguages();
        byte* name = stackalloc byte[MostLetters];
        bool found = CFArrayGetCount(languages) > 0 && CFStringGetCString(CFArrayGetValueAtIndex(languages, 0), name, MostLetters, Utf8) != 0;
        CFRelease(languages);
        return found ? Marshal.PtrToStringUTF8((nint)name)! : "";
    }

    static string? OfEnvironment()
    {
        foreach (string name in (string[])["LC_ALL", "LC_MESSAGES", "LANG"])
            if (Environment.GetEnvironmentVariable(name) is { Length: > 1 } value) return value;
        return null;
    }

    /// <summary>What holds for everybody who set nothing else, for starts from where the environment is bare.</summary>
    static string? OfFiles()
    {
        const string Setting = "LANG=";
        foreach (string path in (string[])["/etc/locale.conf", "/etc/default/locale"])
            if (File.Exists(path) && File.ReadLines(path).FirstOrDefault(l => l.StartsWith(Setting)) is { } line)
                return line[Setting.Length..].Trim('"');
        return null;
    }

    [DllImport("kernel32")]
    static extern ushort GetUserDefaultUILanguage();

    [DllImport("kernel32")]
    static extern unsafe int LCIDToLocaleName(uint language, char* name, int length, uint flags);

    const string CoreFoundation = "/System/Library/Frameworks/CoreFoundation.framework/CoreFoundation";

    [DllImport(CoreFoundation)]
    static extern nint CFLocaleCopyPreferredLanguages();

    [DllImport(CoreFoundation)]
    static extern nint CFArrayGetCount(nint array);

    [DllImport(CoreFoundation)]
    static extern nint CFArrayGetValueAtIndex(nint array, nint index);

    [DllImport(CoreFoundation)]
    static extern unsafe byte CFStringGetCString(nint text, byte* into, nint size, uint encoding);

    [DllImport(CoreFoundation)]
    static extern void CFRelease(nint thing);
}
