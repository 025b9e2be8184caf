namespace Fivelane.Engine;

/// <summary>Which way a sprite turns.</summary>
public enum SpriteFacing
{
    /// <summary>Lies level, turned like its object; drawn right after the path, so that it may spill over an edge.</summary>
    Floor,
    /// <summary>Always looks at the camera.</summary>
    Eye,
    /// <summary>Stands upright and turns about that axis.</summary>
    Upright,
    /// <summary>Runs along its object's y axis and shows the camera its width.</summary>
    Along,
}

/// <summary>
/// A soft shape in the world: a shadow, a halo, a beam, light on the floor. The material brings the sheet and a colour that a
/// theme can change; the sprite's own colour is multiplied with it, its alpha is the strength.
/// </summary>
public sealed class WorldSprite : Drawable
{
    public Material? Material;
    /// <summary>Which of the sixteen shapes of the sheet.</summary>
    public int Cell;
    public Color Color = Color.White;
    /// <summary>1 paints over what lies behind, 0 adds light. Light on pale ground needs 0.85, or it vanishes.</summary>
    public float Paint = 0.85f;
    /// <summary>Half its width and half its height.</summary>
    public Vector2 Size = new(0.5f, 0.5f);
    public SpriteFacing Facing;
    /// <summary>Degrees it is turned in its own plane.</summary>
    public float Turn;
    /// <summary>
    /// Share of the way to the eye it is drawn nearer, its size kept as seen; keeps halos out of the floor. Below 0 it moves behind.
    /// </summary>
    public float Pull;
    /// <summary>How much of the fog it takes.</summary>
    public float FogShare = 0.3f;

    internal override int RenderQueue => Material.OrNull()?.RenderQueue ?? base.RenderQueue;

    internal override void GetBounds(out Vector3 centre, out float radius)
    {
        centre = Transform.World.Translation;
        radius = Size.Length() * Scale;
    }

    internal override void AddTo(DrawQueue queue, in Eye eye, float distance)
    {
        if (!Material.Exists() || Color.A <= 0) return;
        var world = Transform.World;
        var centre = world.Translation;
        var (right, up) = Axes(world, centre, eye);
        if (Turn != 0)
        {
            var (sin, cos) = MathF.SinCos(Turn * MathF.PI / 180);
            (right, up) = (right * cos + up * sin, up * cos - right * sin);
        }
        float scale = Scale * (1 - Pull);
        queue.AddSprite(Material, Facing == SpriteFacing.Floor, SpriteShape.Make(
            Vector3.Lerp(centre, eye.Position, Pull), right * (Size.X * scale), up * (Size.Y * scale),
            Cell, Color, Paint, FogShare), distance);
    }

    /// <summary>The object's own size along x; sprites are not stretched one way.</summary>
    float Scale
    {
        get
        {
            var world = Transform.World;
            return new Vector3(world.M11, world.M12, world.M13).Length();
        }
    }

    (Vector3 Right, Vector3 Up) Axes(in Matrix4x4 world, Vector3 centre, in Eye eye)
    {
        switch (Facing)
        {
            case SpriteFacing.Eye: return (eye.Right, eye.Up);
            case SpriteFacing.Upright: return (SpriteShape.Across(-Vector3.UnitZ, centre, eye), -Vector3.UnitZ);
            case SpriteFacing.Along:
                var along = Vector3.Normalize(new Vector3(world.M21, world.M22, world.M23));
                return (SpriteShape.Across(along, centre, eye), along);
            default: // only the heading counts, also on models that were built standing up
                var right = new Vector3(world.M11, world.M12, 0);
                right = right.LengthSquared() > 1e-8f ? Vector3.Normalize(right) : Vector3.UnitX;
                return (right, new Vector3(-right.Y, right.X, 0));
        }
    }
}
