namespace Fivelane.Engine;

/// <summary>
/// The shadow of a thing on level ground, away from the lamp. It belongs at the top of the thing:
/// as that rises the shadow grows, and what has sunk into the ground has none.
/// </summary>
public sealed class CastShadow : Drawable
{
    const float AboveGround = 0.041f, FogShare = 0.3f;

    public Material? Material;
    /// <summary>Which of the sixteen shapes of the sheet; the dark end of a long one lies above.</summary>
    public int Cell;
    /// <summary>Half the width of the thing.</summary>
    public float Width = 0.35f;
    public float Strength = 0.5f;
    /// <summary>Only the end of the shadow is seen, because nothing joins the thing to the ground.</summary>
    public bool IsFloating;
    /// <summary>
    /// Height above which the shadow no longer wanders off with the light but comes below the thing, smaller and fainter: it shows where that lands.
    /// </summary>
    public float LeapsFrom = float.MaxValue;
    /// <summary>Place of the ground along z.</summary>
    public float Ground;

    /// <summary>Where on the ground the shadow of the thing's top falls.</summary>
    public Vector3 End => Foot(Transform.Position) + Throw(Transform.Position);

    internal override int RenderQueue => Material.OrNull()?.RenderQueue ?? base.RenderQueue;

    internal override void GetBounds(out Vector3 centre, out float radius)
    {
        var top = Transform.World.Translation;
        var end = End;
        centre = (Foot(top) + end) / 2;
        radius = Vector3.Distance(centre, end) + 2 * Width;
    }

    internal override void AddTo(DrawQueue queue, in Eye eye, float distance)
    {
        const float spread = 1.35f, overlap = 0.6f;
        var top = Transform.World.Translation;
        float height = Ground - top.Z;
        if (!Material.Exists() || height < AboveGround) return;
        Vector3 foot = Foot(top), way = Throw(top), along = Vector3.Normalize(way);
        float leap = MathF.Max(height - LeapsFrom, 0);
        var across = new Vector3(along.Y, -along.X, 0) * (Width * spread / (1 + 0.25f * leap));
        var shape = IsFloating
            ? SpriteShape.Make(foot + way, across, along * across.Length(), Cell, Color.White.WithAlpha(Strength / (1 + 0.3f * height)), 1, FogShare)
            : SpriteShape.Make(foot + way / 2, across, -way / 2 - along * (Width * overlap), Cell,
                Color.White.WithAlpha(Strength * MathF.Min(1, 4 * height)), 1, FogShare);
        queue.AddSprite(Material, onFloor: true, shape, distance);
    }

    Vector3 Foot(Vector3 top) => top with { Z = Ground - AboveGround };

    /// <summary>From the foot to where the shadow of the top falls.</summary>
    Vector3 Throw(Vector3 top)
    {
        var light = SceneSettings.LightDirection;
        float height = MathF.Max(Ground - top.Z, 0), above = MathF.Max(height - LeapsFrom, 0);
        return new Vector3(light.X, light.Y, 0) * ((height - above) / (1 + 8 * above * above) / MathF.Min(light.Z, -0.1f));
    }
}
