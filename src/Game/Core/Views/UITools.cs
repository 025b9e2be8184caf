namespace Fivelane.Game;

/// <summary>Small helpers for screens and models.</summary>
public static class UITools
{
    /// <summary>An object and everything below it by name; where a name comes twice, the later one counts.</summary>
    public static Dictionary<string, SceneObject> BuildChildMap(SceneObject root)
    {
        var map = new Dictionary<string, SceneObject>();
        Add(root);
        return map;

        void Add(SceneObject o)
        {
            map[o.Name] = o;
            foreach (var child in o.Transform.Children) Add(child.Object);
        }
    }

    /// <summary>Asks a question with two answers; the dialog is gone when an answer does its work. A later question takes its place.</summary>
    /// <param name="video">The first answer leads to a video, and shows its sign.</param>
    /// <param name="onLeft">Nobody answers: the player closes the dialog.</param>
    public static void ShowDialog(
        string message, string yes, string no, Action? onYes, Action? onNo,
        bool showClose, bool tall, bool video = false, Action? onLeft = null)
    {
        if (Open<IQuestionScreen>(ViewNames.DialogViewModule) is not { } dialog) return;
        dialog.SetCloseVisible(showClose);
        dialog.SetMessage(message);
        dialog.SetYesText(yes, video ? "video" : "");
        dialog.SetNoText(no);
        dialog.SetTallLayout(tall);
        dialog.SetYesCallback(onYes);
        dialog.SetNoCallback(onNo);
        dialog.SetLeftCallback(onLeft);
    }

    /// <summary>Tells something that the player has to read.</summary>
    public static void ShowYesDialog(string message, string button, Action? onPress, bool tall)
    {
        if (Open<IMessageScreen>(ViewNames.DialogYesViewModule) is not { } dialog) return;
        dialog.SetMessage(message);
        dialog.SetYesText(button);
        dialog.SetLayout(tall);
        dialog.SetYesCallback(onPress);
    }

    /// <summary>Tells something and lets the player say "Got it".</summary>
    public static void ShowMessage(int text, Action? then = null, bool tall = false) => ShowMessage(LanguageManager.GetText(text), then, tall);
    public static void ShowMessage(string message, Action? then = null, bool tall = false) =>
        ShowYesDialog(message, LanguageManager.GetText(Texts.GotIt), then, tall);

    /// <summary>Tells something in passing. A later text takes its place.</summary>
    /// <param name="picture">a drawing that says it, too</param>
    public static void ShowToast(string text, float seconds, string picture = "")
    {
        if (Open<IToastScreen>(ViewNames.ToastViewModule) is not { } toast) return;
        toast.SetText(text);
        toast.SetPicture(picture);
        toast.StartCloseTimer(seconds);
    }

    /// <summary>
    /// Asks something outside the game while a cover says so. The player hears the answer once:
    /// at once while he waits, and at the next quiet moment when he went back meanwhile.
    /// </summary>
    /// <param name="ask">starts the question; it has to hand over an answer in any case</param>
    /// <param name="left">the player went back</param>
    public static void WaitFor<T>(Action<Action<T>> ask, Action<T> answered, Action? left = null)
    {
        bool isWaiting = true;
        Open<IWaitingScreen>(ViewNames.ProcessingViewModule)?.Await(() =>
        {
            isWaiting = false;
            left?.Invoke();
        });
        ask(Once.Of<T>(answer =>
        {
            // Whatever closed the cover, a run may be on by now.
            if (!isWaiting || !Views.IsOpen(ViewNames.ProcessingViewModule))
            {
                QuietMoments.Tell(() => answered(answer));
                return;
            }
            isWaiting = false;
            Views.Close(ViewNames.ProcessingViewModule);
            answered(answer);
        }));
    }

    public static void SetObjectActive(SceneObject o, bool active) => o.SetActive(active);

    public static void AddClickHandler(SceneObject o, Action click) => o.GetComponent<Button>()!.AddClick(click);

    static T? Open<T>(string id) where T : class
    {
        Views.Open(id);
        return Views.GetView<T>(id);
    }
}
