namespace Fivelane.Engine;

/// <summary>What a material's shader name stands for: a program, when it is drawn, and the program's values where they differ.</summary>
sealed record SurfaceShader(string Name, SurfaceProgram Program, DrawStage Stage, params (string Name, float Value)[] Own)
{
    /// <summary>
    /// All shaders by name, those first that usually stand nearest to the eye: what they hide is never painted. Two of the
    /// names are looked for by the roles of the ball on their models.
    /// </summary>
    static readonly SurfaceShader[] all =
    [
        new("Driftmoor/Lit/Diffuse (with Ambient) Specular (with Gloss and Ambient), Custom Fog",
            SurfaceProgram.Gloss, DrawStage.Solid, ("_Shell", 1)),
        new("Driftmoor/Role/Other_Role", SurfaceProgram.GlossTexture, DrawStage.Solid),
        new("Gloss", SurfaceProgram.Gloss, DrawStage.Solid),
        new("Ball Inner", SurfaceProgram.Plain, DrawStage.Solid),
        new("Ball Inner Full", SurfaceProgram.Plain, DrawStage.Solid, ("_Core", 1)),
        new("Ball Quad", SurfaceProgram.Plain, DrawStage.Air),
        new("Pickup Full", SurfaceProgram.Gloss, DrawStage.Solid, ("_Crystal", 1)),
        new("Pickup", SurfaceProgram.Matt, DrawStage.Solid, ("_FogShare", 0)),

        // Dangers stay dark and crisp far ahead.
        new("Enemy", SurfaceProgram.Matt, DrawStage.Solid, ("_FogShare", 0.55f)),
        // The path's walls sink into the mist below it.
        new("Ground", SurfaceProgram.Matt, DrawStage.Solid, ("_MistTop", 0.12f), ("_MistDepth", 0.8f)),
        new("Unlit", SurfaceProgram.Matt, DrawStage.Solid, ("_Lit", 0), ("_MistTop", 0.12f), ("_MistDepth", 0.8f)),
        new("Transparent", SurfaceProgram.Matt, DrawStage.Solid, ("_FogShare", 0.9f), ("_MistTop", 0.12f), ("_MistDepth", 0.8f)),
        new("Midground", SurfaceProgram.Matt, DrawStage.Scenery,
            ("_FogShare", 0.35f), ("_MistTop", 7), ("_MistDepth", 7), ("_Dissolve", 1)),
        new("Midground Blend", SurfaceProgram.MattBlend, DrawStage.Scenery,
            ("_FogShare", 0.35f), ("_MistTop", 7), ("_MistDepth", 7), ("_Dissolve", 1)),
        new("Backdrop", SurfaceProgram.Backdrop, DrawStage.Backdrop),
        new("Backdrop Blend", SurfaceProgram.BackdropBlend, DrawStage.Backdrop),

        // Shapes from the alpha of a sheet: for sprites, particles and trails the first, for meshes the second.
        new("Sprite", SurfaceProgram.Sprite, DrawStage.Air),
        new("Glow", SurfaceProgram.Plain, DrawStage.Air, ("_ShapeOnly", 1), ("_Paint", 0.5f)),
        // Pictures, glass and signs in the world.
        new("Picture", SurfaceProgram.Plain, DrawStage.Air),
        new("Light", SurfaceProgram.Plain, DrawStage.Air, ("_Paint", 0)),
        new("Shield", SurfaceProgram.Shell, DrawStage.Air, ("_Paint", 0.4f)),
        new("Bar", SurfaceProgram.PlainShape, DrawStage.Air, ("_Shape", 1)),
        new("Dial", SurfaceProgram.PlainShape, DrawStage.Air, ("_Shape", 2)),
        new("Burst", SurfaceProgram.PlainShape, DrawStage.Air, ("_Shape", 3), ("_Paint", 0.5f)),
        new("Reveal", SurfaceProgram.PlainShape, DrawStage.Air, ("_Shape", 4)),

        new("Copy", SurfaceProgram.Copy, DrawStage.Image),
        new("Monitor", SurfaceProgram.Monitor, DrawStage.Image),
        new("Scan Lines", SurfaceProgram.Lines, DrawStage.Image),
        new("Ashgrove/ImageOverlay", SurfaceProgram.Mask, DrawStage.Image),
        new("Color Offset", SurfaceProgram.Offset, DrawStage.Image),
        new("Film Grain", SurfaceProgram.Grain, DrawStage.Image),
    ];

    /// <summary>The path and what stands on it lie low as soon as they were passed.</summary>
    public bool Bows => Stage == DrawStage.Solid && Program == SurfaceProgram.Matt;

    /// <summary>Place in the order of drawing.</summary>
    public int Order { get; private init; }

    static readonly Dictionary<string, SurfaceShader> byName = all.Select((s, i) => s with { Order = i }).ToDictionary(s => s.Name);
    static readonly HashSet<string> missed = [];

    public static IEnumerable<SurfaceProgram> Programs => all.Select(s => s.Program).Distinct();

    public static bool Exists(string name) => byName.ContainsKey(name);

    /// <summary>A name that nobody knows is told once and drawn as "Unlit".</summary>
    public static SurfaceShader Find(string name)
    {
        if (byName.TryGetValue(name, out var found)) return found;
        if (missed.Add(name)) EngineLog.Warning($"There is no shader \"{name}\"");
        return byName["Unlit"];
    }
}
