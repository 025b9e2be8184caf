namespace Fivelane.Engine;

/// <summary>One copy of a mesh as the graphics card gets it: three rows of its matrix and four numbers of its own.</summary>
readonly record struct Instance(Vector4 X, Vector4 Y, Vector4 Z, Vector4 Look)
{
    public Instance(in Matrix4x4 world, Vector4 look)
        : this(
            new(world.M11, world.M21, world.M31, world.M41),
            new(world.M12, world.M22, world.M32, world.M42),
            new(world.M13, world.M23, world.M33, world.M43),
            look) { }

    /// <summary>The object is mirrored, so its triangles go round the other way.</summary>
    public bool IsMirrored => Vector3.Dot(X.AsVector3(), Vector3.Cross(Y.AsVector3(), Z.AsVector3())) < 0;
}

/// <summary>Copies that are drawn in one go.</summary>
record struct DrawRun(
    Mesh Mesh, Material Material, IReadOnlyDictionary<string, Vector4>? Overrides,
    DrawStage Stage, bool IsMirrored,
    int First, int Count);
