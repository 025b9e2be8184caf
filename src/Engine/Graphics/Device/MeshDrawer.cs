using Raylib_cs;

namespace Fivelane.Engine;

/// <summary>Draws sorted runs of meshes, changing as little as possible between them.</summary>
sealed unsafe class MeshDrawer
{
    const int CullFront = 0, CullBack = 1;

    readonly Dictionary<SurfaceProgram, GpuSurface?> surfaces = [];
    readonly List<GpuSurface> begun = [];
    readonly Texture blank = new(1, 1, [255, 255, 255, 255]);
    uint buffer;
    int room;

    /// <summary>The part of the window that is drawn into.</summary>
    public PixelArea Picture { get; set; }

    /// <summary>Compiles all that may come.</summary>
    public void Prepare()
    {
        foreach (var program in SurfaceShader.Programs) Of(program, default);
    }

    public void Draw(in Eye eye, ReadOnlySpan<DrawRun> runs, ReadOnlySpan<Instance> instances)
    {
        if (runs.Length == 0) return;
        Send(instances);
        begun.Clear();
        Material? material = null;
        IReadOnlyDictionary<string, Vector4>? overrides = null;
        GpuSurface? surface = null;
        DrawStage? stage = null;
        Rlgl.EnableDepthTest();
        foreach (ref readonly var run in runs)
        {
            if (run.Stage != stage) Enter((stage = run.Stage).Value);
            if (!ReferenceEquals(run.Material, material) || !ReferenceEquals(run.Overrides, overrides))
            {
                (material, overrides) = (run.Material, run.Overrides);
                var program = MaterialPaint.Of(material).Shader.Program;
                if (program.HasTwoSides) Rlgl.DisableBackfaceCulling();
                else Rlgl.EnableBackfaceCulling();
                surface = Of(program, eye);
                surface?.Take(material, overrides, blank);
            }
            if (surface is null) continue;
            // The view turns the world's handedness, so what faces the eye goes round the other way than usual.
            Rlgl.SetCullFace(run.IsMirrored ? CullBack : CullFront);
            GpuMesh.Of(run.Mesh).Draw(buffer, run.First, run.Count);
        }
        Rlgl.DisableVertexArray();
        Rlgl.EnableDepthMask();
        Rlgl.DisableDepthTest();
    }

    /// <summary>Draws one material over the whole picture.</summary>
    public void DrawOver(Material material)
    {
        var surface = Of(MaterialPaint.Of(material).Shader.Program, default);
        if (surface is null) return;
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
        surface.Take(material, null, blank);
        Send([default]);
        GpuMesh.Of(Mesh.Square).Draw(buffer, 0, 1);
        Rlgl.DisableVertexArray();
    }

    /// <summary>A program learns of the picture at its first use in it.</summary>
    GpuSurface? Of(SurfaceProgram program, in Eye eye)
    {
        if (!surfaces.TryGetValue(program, out var surface))
            surfaces[program] = surface = GpuProgram.Load(program.Vertex, program.Fragment, program.Variant) is { } gpu
                ? new GpuSurface(program, gpu) : null;
        if (surface is null || begun.Contains(surface)) return surface;
        begun.Add(surface);
        surface.BeginPicture(eye, Picture);
        return surface;
    }

    static void Enter(DrawStage stage)
    {
        if (stage is DrawStage.Solid or DrawStage.Backdrop) Rlgl.DisableColorBlend();
        else
        {
            Rlgl.EnableColorBlend();
            Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        }
        if (stage is DrawStage.Solid or DrawStage.Scenery) Rlgl.EnableDepthMask();
        else Rlgl.DisableDepthMask();
    }

    void Send(ReadOnlySpan<Instance> instances)
    {
        if (instances.Length > room)
        {
            if (room > 0) Rlgl.UnloadVertexBuffer(buffer);
            room = Math.Max(1024, (int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)instances.Length));
            buffer = Rlgl.LoadVertexBuffer(null, room * sizeof(Instance), true);
        }
        fixed (Instance* p = instances) Rlgl.UpdateVertexBuffer(buffer, p, instances.Length * sizeof(Instance), 0);
    }
}
