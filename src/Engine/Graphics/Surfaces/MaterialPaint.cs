namespace Fivelane.Engine;

/// <summary>A material's values in the order in which its program takes them; worked out anew only after a write.</summary>
sealed class MaterialPaint
{
    int version = -1;
    bool hasComplained;

    public SurfaceShader Shader { get; private set; } = null!;
    public Vector4[] Values { get; private set; } = [];
    public DrawStage Stage { get; private set; }

    /// <summary>Depth at which the mist has swallowed everything; null where there is none, or where it lets one see through.</summary>
    public float? MistEnd { get; private set; }

    /// <summary>Number of this material in the order of drawing.</summary>
    public int Serial { get; } = ++made;

    static int made;

    public static MaterialPaint Of(Material material)
    {
        var paint = material.Paint ??= new MaterialPaint();
        if (paint.version != material.Version) paint.Read(material);
        return paint;
    }

    /// <summary>False, with a line in the log the first time, when the material's shader can't draw what is asked of it.</summary>
    public bool MustSuit(Material material, SurfaceProgram program)
    {
        if (ReferenceEquals(Shader.Program, program)) return true;
        if (!hasComplained) EngineLog.Warning($"The shader \"{material.Shader}\" of the material \"{material.Name}\" can't draw sprites");
        hasComplained = true;
        return false;
    }

    void Read(Material material)
    {
        version = material.Version;
        Shader = SurfaceShader.Find(material.Shader);
        var wanted = Shader.Program.Values;
        if (Values.Length != wanted.Length) Values = new Vector4[wanted.Length];
        bool clear = false;
        float mistTop = 0, mistDepth = 0, dissolve = 0;
        for (int i = 0; i < wanted.Length; i++)
        {
            string name = wanted[i].Name;
            if (!material.Values.TryGetValue(name, out var value)) value = Initial(wanted[i]);
            if (name == "_AinmSpeed" && !material.HasKeyword("_ALPHAANIM_ON")) value = default;
            Values[i] = value;
            if (name == "_MistTop") mistTop = value.X;
            else if (name == "_MistDepth") mistDepth = value.X;
            else if (name == "_Dissolve") dissolve = value.X;
            clear |= name == "_Alpha" && value.X < 0.999f;
        }
        MistEnd = mistDepth > 0 && dissolve == 0 ? mistTop + mistDepth : null;
        // What can be seen through waits until everything behind it is there.
        Stage = Shader.Stage == DrawStage.Solid && (clear || material.RenderQueue >= Material.Transparent) ? DrawStage.Air : Shader.Stage;
    }

    Vector4 Initial((string Name, Vector4 Initial) wanted)
    {
        foreach (var (name, value) in Shader.Own)
            if (name == wanted.Name) return new Vector4(value, 0, 0, 0);
        return wanted.Initial;
    }
}
