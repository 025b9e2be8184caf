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
    public static void ShowDialog(string message, string yes, string no, Action? onYes, Action? onNo, bool showClose, bool tall) =>
        Open<IQuestionScreen>(ViewNames.DialogViewModule)?.Fill(message, yes, no, onYes, onNo, showClose, tall);

    /// <summary>Tells something that the player has to read.</summary>
    public static void ShowYesDialog(string message, string button, Action? onPress, bool tall) =>
        Open<IMessageScreen>(ViewNames.DialogYesViewModule)?.Fill(message, button, onPress, tall);

    /// <summary>Tells something in passing. A later text takes its place.</summary>
    public static void ShowToast(string text, float seconds) => Open<IToastScreen>(ViewNames.ToastViewModule)?.Fill(text, seconds);

    public static void SetObjectActive(SceneObject o, bool active) => o.SetActive(active);

    public static void AddClickHandler(SceneObject o, Action click) => o.GetComponent<Button>()!.AddClick(click);

    static T? Open<T>(string id) where T : class
    {
        var views = Singleton<ViewManager>.Instance;
        views.Open(id);
        return views.GetView<T>(id);
    }
}
