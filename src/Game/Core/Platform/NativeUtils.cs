namespace Fivelane.Game;

/// <summary>
/// Where the game and its device meet. The game asks <see cref="Device"/>; whoever knows only the name of a question, as scripts of the publisher do,
/// asks by that. What the device may call in turn is added by those who can do it (see <c>NativeEntries</c>).
/// </summary>
public sealed partial class NativeUtils : Singleton<NativeUtils>
{
    /// <summary>While false no question by name reaches the device, and each is answered as by one that knows nothing.</summary>
    public static bool m_IsEnable = true;

    /// <summary>Given by the launch.</summary>
    public static IDevice Device { get; set; } = new NoDevice();

    static readonly Dictionary<string, Func<object[], object?>> answers = new()
    {
        ["getMCC"] = static _ => Device.Country,
        ["getVersionCode"] = static _ => Device.Version,
        ["getResumeUserId"] = static _ => Device.UserId,
        ["getDevice"] = static _ => DeviceName,
        ["getSystemLanguage"] = static _ => Device.Language,
        ["getBuildConfig"] = static _ => Device.IsForTesters,
        ["getPathMemory"] = static a => Device.FreeBytes((string)a[0]),
        ["checkSelfPermission"] = static _ => StorageSpace.IsWritable(),
        ["isInstalled"] = static a => Device.IsInstalled((string)a[0]),
        ["openApp"] = Do(static a => Device.OpenProgram((string)a[0])),
        ["jumpToStore"] = Do(static a => Device.OpenPage((string)a[0])),
        ["jumpToBrowser"] = Do(static a => Device.OpenPage((string)a[0])),
        ["startWebView"] = Do(static a => Device.OpenPage((string)a[0])),
        ["jumpToLottery"] = Do(static a => Device.OpenLottery((string)a[0], (string)a[1])),
        ["onResultPageClickAd"] = Do(static a => Device.OpenPage((string)a[0])),
        ["openFeedback"] = Do(static _ => Views.Open(ViewNames.LetterViewModule)),
        ["clickShareBtn"] = Do(static a => Device.ShowFile((string)a[4])),
        ["showDialog"] = Do(static a => UITools.ShowYesDialog($"{a[0]}\n\n{a[1]}", (string)a[2], null, tall: false)),
    };

    /// <summary>By which the list of weak devices knows this one.</summary>
    public static string DeviceName => Device.Card is { Length: > 0 } card ? card : Device.Machine;

    /// <exception cref="MissingMethodException">nobody knows the name; so with all questions by name</exception>
    public void Call(string method, params object[] arguments) => Ask<object?>(method, arguments, null);
    public void CallSpec(string method, params object[] arguments) => Call(method, arguments);
    public bool Call_bool(string method, params object[] arguments) => Ask(method, arguments, false);
    public int Call_int(string method, params object[] arguments) => Ask(method, arguments, 0);
    public long Call_long(string method, params object[] arguments) => Ask(method, arguments, 1L);
    public float Call_float(string method, params object[] arguments) => Ask(method, arguments, 0f);
    public string Call_string(string method, params object[] arguments) => Ask(method, arguments, "");

    /// <summary>A short buzz, on devices that are held in the hand.</summary>
    public void ShakePhone() { }

    static T Ask<T>(string method, object[] arguments, T silent)
    {
        if (!m_IsEnable) return silent;
        return answers.TryGetValue(method, out var answer) ? (T)answer(arguments)! : throw new MissingMethodException(nameof(NativeUtils), method);
    }

    static Func<object[], object?> Do(Action<object[]> act) => arguments =>
    {
        act(arguments);
        return null;
    };
}
