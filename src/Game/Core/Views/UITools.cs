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

    /// <summary>Asks a question with two answers. What an answer does comes before the dialog closes.</summary>
    public static void ShowDialog(string message, string yes, string no, Action? onYes, Action? onNo, bool showClose, bool tall)
    {
        var views = Singleton<ViewManager>.Instance;
        if (views.GetView<DialogViewModule>(ViewNames.DialogViewModule) is not { } dialog) return;
        views.Open(ViewNames.DialogViewModule);
        dialog.Fill(message, yes, no, onYes, onNo, showClose, tall);
    }
}
