namespace Fivelane.Engine;

/// <summary>
/// The object below which screens are drawn: 1280 units high, origin in the middle, y up. Screens and world share coordinates
/// but never see each other. Its first child carries the <see cref="UiCamera"/>.
/// </summary>
public sealed class UiRoot : Component
{
    public const float ActiveHeight = 1280;

    /// <summary>World units a canvas unit takes.</summary>
    public const float Unit = 1 / 640f;

    public static UiRoot? Instance { get; private set; }

    /// <summary>Canvas units from one side of the screen to the other.</summary>
    public static float ActiveWidth => ActiveHeight * Screen.Width / Screen.Height;

    /// <summary>The same for the whole picture, with what lies beside the screen.</summary>
    internal static float WholeWidth => ActiveHeight * Screen.World.Width / Screen.Height;

    /// <summary>Beside the screen, where the world goes on, things that leave it fade over so many canvas units.</summary>
    internal const float FadeWidth = 320;

    /// <summary>The part of the picture that widgets can be seen in.</summary>
    internal static FlatArea AreaOf(bool isWide) => Across(isWide ? WholeWidth : MathF.Min(WholeWidth, ActiveWidth + 2 * FadeWidth));

    static FlatArea Across(float width) => new(-width / 2, -ActiveHeight / 2, width / 2, ActiveHeight / 2);

    /// <summary>From the world to canvas units.</summary>
    internal static Vector2 ToCanvas(Vector3 world)
    {
        var origin = Instance!.Transform.Position;
        return new Vector2(world.X - origin.X, world.Y - origin.Y) / Unit;
    }

    /// <summary>Makes the root with its camera.</summary>
    public static UiRoot Create(SceneObject? parent = null)
    {
        var root = new SceneObject("UI Root", parent).AddComponent<UiRoot>();
        new SceneObject("Camera", root.Object).AddComponent<UiCamera>();
        return root;
    }

    /// <summary>The object belongs to a screen, not to the world.</summary>
    public static bool Contains(SceneObject o)
    {
        if (!Instance.Exists()) return false;
        for (var t = o.Transform; t is not null; t = t.Parent)
            if (ReferenceEquals(t, Instance.Transform)) return true;
        return false;
    }

    protected internal override void OnCreate()
    {
        if (!Instance.Exists()) Instance = this; // a second start scene may bring another, only to take it away again
        Transform.LocalScale = new Vector3(Unit);
        UiTree.Invalidate();
    }
}
