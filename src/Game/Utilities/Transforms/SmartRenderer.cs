namespace Fivelane.Game;

/// <summary>
/// Shifts the picture on a renderer's material, and with it on everything that shares the material. A renderer may be named by its object.
/// </summary>
public static class SmartRenderer
{
    /// <summary>The renderer of an object, or the first one below it.</summary>
    public static Renderer? GetRenderer(ObjectRef o)
    {
        var found = o.Transform?.GetComponent<Renderer>() ?? o.Transform?.Object.GetComponentsBelow<Renderer>(includeInactive: true).FirstOrDefault();
        if (found is null) Log.Message(ErrorStrings.NoComponentFound<Renderer>(o.Transform?.Object));
        return found;
    }

    /// <summary>How far the picture is shifted; not at all where there is none.</summary>
    public static Vector2 GetUV(ObjectRef o) => MaterialOf(o)?.MainTextureOffset ?? Vector2.Zero;

    public static void SetUV(ObjectRef o, Vector2 to) => Move(o, _ => to);
    public static void SetU(ObjectRef o, float u) => Move(o, at => at with { X = u });
    public static void SetV(ObjectRef o, float v) => Move(o, at => at with { Y = v });
    public static void ShiftUV(ObjectRef o, Vector2 by) => Move(o, at => at + by);
    public static void ShiftU(ObjectRef o, float by) => Move(o, at => at with { X = at.X + by });
    public static void ShiftV(ObjectRef o, float by) => Move(o, at => at with { Y = at.Y + by });
    public static void SetUShiftV(ObjectRef o, float u, float by) => Move(o, at => new(u, at.Y + by));
    public static void SetVShiftU(ObjectRef o, float v, float by) => Move(o, at => new(at.X + by, v));

    static Material? MaterialOf(ObjectRef o) => o.Transform?.GetComponent<Renderer>()?.SharedMaterial;

    static void Move(ObjectRef o, Func<Vector2, Vector2> to)
    {
        if (MaterialOf(o) is { } material) material.MainTextureOffset = to(material.MainTextureOffset);
    }
}
