namespace Fivelane.Engine;

/// <summary>Draws a mesh at its object with a material that others may share.</summary>
public sealed class Renderer : Drawable
{
    /// <summary>Four numbers of this one object: heat 0 to 1, brightness, and a shift on the texture sheet.</summary>
    public Vector4 Look = new(0, 1, 0, 0);

    [Copied] Mesh? mesh;
    [Copied] Material? sharedMaterial;
    Dictionary<string, Vector4>? block;
    bool isOwn;

    public Mesh? Mesh
    {
        get => mesh;
        set
        {
            mesh = value;
            RefreshBounds();
        }
    }

    /// <summary>The material that other renderers may use too.</summary>
    public Material? SharedMaterial
    {
        get => sharedMaterial.OrNull();
        set => (sharedMaterial, isOwn) = (value, false);
    }

    /// <summary>This renderer's own copy, made at the first access.</summary>
    public Material? Material
    {
        get
        {
            if (!isOwn && sharedMaterial != null) (sharedMaterial, isOwn) = (new Material(sharedMaterial), true);
            return sharedMaterial.OrNull();
        }
        set => (sharedMaterial, isOwn) = (value, true);
    }

    internal override int RenderQueue => SharedMaterial?.RenderQueue ?? base.RenderQueue;

    /// <summary>Values that take the place of the material's own; see <see cref="RendererBlockHelper"/>.</summary>
    internal Dictionary<string, Vector4> Block => block ??= [];

    internal override void GetBounds(out Vector3 centre, out float radius)
    {
        var world = Transform.World;
        if (mesh is null)
        {
            (centre, radius) = (world.Translation, 0);
            return;
        }
        centre = Vector3.Transform(mesh.Centre, world);
        float x = new Vector3(world.M11, world.M12, world.M13).LengthSquared(), y = new Vector3(world.M21, world.M22, world.M23).LengthSquared();
        float z = new Vector3(world.M31, world.M32, world.M33).LengthSquared();
        radius = mesh.Extent.Length() * MathF.Sqrt(MathF.Max(x, MathF.Max(y, z)));
    }

    internal override void AddTo(DrawQueue queue, in Eye eye, float distance)
    {
        if (!mesh.Exists() || !sharedMaterial.Exists()) return;
        var world = Transform.World;
        if (!IsSunk(world)) queue.Add(mesh, sharedMaterial, block, Bow(new Instance(world, Look)), distance);
    }

    /// <summary>
    /// What was passed is pressed down in the blink of an eye, as soon as the ball can get behind it.
    /// What lies above the ground, such as a floor that the ball drops from, sinks as a whole.
    /// </summary>
    Instance Bow(in Instance instance)
    {
        const float from = 0.05f, until = 0.35f, lowest = 0.5f, above = 0.3f, lip = 0.05f, clear = 0.15f;
        if (SceneSettings.Followed is not { } followed || !MaterialPaint.Of(sharedMaterial!).Shader.Bows) return instance;
        float passed = MathF.Min((followed.Y - Reach(instance.Y) - from) / (until - from), 1), height = Reach(-instance.Z);
        if (passed <= 0) return instance;
        if (-Reach(instance.Z) > above)
        {
            float drop = height + followed.Z + lowest - lip; // from its top to the ball's foot
            return drop > 0 ? instance with { Z = instance.Z + new Vector4(0, 0, 0, passed * (drop + MathF.Min(drop, clear))) } : instance;
        }
        float low = MathF.Max(-followed.Z, lowest);
        return height > low ? instance with { Z = instance.Z * Motion.Mix(1, low / height, passed) } : instance;
    }

    /// <summary>How far the mesh reaches along an axis of the world.</summary>
    float Reach(Vector4 row) => Vector4.Dot(row, new Vector4(mesh!.Centre, 1)) + Vector3.Dot(Vector3.Abs(row.AsVector3()), mesh.Extent);

    /// <summary>What lies below the mist would hide the scenery behind it with a patch of mist.</summary>
    bool IsSunk(in Matrix4x4 world)
    {
        if (world.M43 <= 0 || MaterialPaint.Of(sharedMaterial!).MistEnd is not { } end) return false;
        var (centre, half) = (mesh!.Centre, mesh.Extent);
        float middle = centre.X * world.M13 + centre.Y * world.M23 + centre.Z * world.M33 + world.M43;
        return middle - half.X * MathF.Abs(world.M13) - half.Y * MathF.Abs(world.M23) - half.Z * MathF.Abs(world.M33) >= end;
    }
}
