namespace Fivelane.Game;

public static partial class TransformUtils
{
    /// <summary>
    /// Hidden objects stay active: they are only moved this far along their own x axis. Much of the game goes on working with
    /// parts that nobody sees.
    /// </summary>
    const float HideOffset = 100000;
    const float HiddenBelow = -50000;

    public static void Show(ObjectRef o) => SetVisibility(o, true);
    public static void Hide(ObjectRef o) => SetVisibility(o, false);

    public static void Show(EngineObject?[]? all) => SetVisibility(all, true);
    public static void Hide(EngineObject?[]? all) => SetVisibility(all, false);

    public static void SetVisibility(ObjectRef o, bool visible)
    {
        if (o.Transform is not { } t) return;
        var p = t.LocalPosition;
        if (visible ? p.X < HiddenBelow : p.X > HiddenBelow)
            t.LocalPosition = p with { X = visible ? p.X + HideOffset : p.X - HideOffset };
    }

    /// <summary>Puts the object back to its parent's place, turn or size.</summary>
    public static void Freeze(ObjectRef o, bool position = true, bool rotation = true, bool scale = false)
    {
        if (o.Transform is not { } t) return;
        if (position) t.LocalPosition = Vector3.Zero;
        if (rotation) t.LocalRotation = Quaternion.Identity;
        if (scale) t.LocalScale = Vector3.One;
    }

    static void SetVisibility(EngineObject?[]? all, bool visible)
    {
        foreach (var o in all ?? []) SetVisibility(o is SceneObject s ? s : (ObjectRef)(o as Component), visible);
    }
}
