namespace Fivelane.Game;

/// <summary>The colours that a world lends to the screens about it, and what can be read on them.</summary>
public static class WorldColours
{
    static readonly Color ink = Color.Bytes(0x25, 0x2a, 0x57);

    /// <summary>White as long as it stands out, else the dark ink.</summary>
    public static Color ReadableOn(Color ground)
    {
        const float least = 3.5f;
        return 1.05f / (Luminance(ground) + 0.05f) >= least ? Color.White : ink;
    }

    /// <summary>Tints a tile, and the sign on it so that it can be seen.</summary>
    public static void Tint(Button tile, Color colour)
    {
        tile.NormalColor = colour;
        Ink(tile.Object, colour);
    }

    public static void Tint(Sprite tile, Color colour)
    {
        tile.Color = colour;
        Ink(tile.Object, colour);
    }

    static void Ink(SceneObject tile, Color ground)
    {
        foreach (var sign in tile.GetComponentsBelow<Widget>(includeInactive: true))
            if (sign.Object != tile) sign.Color = ReadableOn(ground);
    }

    static float Luminance(Color c)
    {
        return 0.2126f * Linear(c.R) + 0.7152f * Linear(c.G) + 0.0722f * Linear(c.B);
        static float Linear(float v) => v <= 0.04045f ? v / 12.92f : MathF.Pow((v + 0.055f) / 1.055f, 2.4f);
    }
}
