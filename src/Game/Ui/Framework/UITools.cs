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

    /// <summary>Asks a question with two answers. There is no dialog yet, so nothing is answered.</summary>
    public static void ShowDialog(string message, string yes, string no, Action? onYes, Action? onNo, bool showClose, bool tall) =>
        Log.Message($"Question without a dialog: {message}");
}
