namespace Fivelane.Engine;

/// <summary>
/// How a surface is painted: a shader by name and values for it. Shared by everything that uses it, so that one write repaints
/// the world. Values that the present shader lacks are kept for one that has them.
/// </summary>
public sealed class Material : EngineObject
{
    readonly Dictionary<string, Vector4> values = [];
    readonly Dictionary<string, Texture?> textures = [];
    readonly HashSet<string> keywords = [];

    public Material(string shader, string name = "") => (Shader, Name) = (shader, name);

    public Material(Material source) : this(source.Shader, source.Name)
    {
        foreach (var (k, v) in source.values) values[k] = v;
        foreach (var (k, t) in source.textures) textures[k] = t;
        foreach (string k in source.keywords) keywords.Add(k);
        (RenderQueue, MainTextureOffset) = (source.RenderQueue, source.MainTextureOffset);
        MaterialPaint.Of(this); // now, and not when it first comes into sight
    }

    public string Shader { get; set { field = value; Version++; } }

    /// <summary>Smaller ones are drawn first; from 2500 on things are see-through and drawn from back to front.</summary>
    public int RenderQueue { get; set { field = value; Version++; } } = 2000;
    public Vector2 MainTextureOffset { get; set; }

    internal const int Transparent = 2500;

    public Texture? MainTexture { get => GetTexture("_MainTex"); set => SetTexture("_MainTex", value); }

    /// <summary>Changes with every write, so that the device sends only what is new.</summary>
    internal int Version { get; private set; }
    internal MaterialPaint? Paint { get; set; }

    public void SetFloat(string name, float value) => Set(name, new Vector4(value, 0, 0, 0));
    public float GetFloat(string name) => values.GetValueOrDefault(name).X;

    public void SetColor(string name, Color value) => Set(name, value.ToVector4());
    public Color GetColor(string name) => values.TryGetValue(name, out var v) ? new(v.X, v.Y, v.Z, v.W) : Color.White;

    public void SetTexture(string name, Texture? texture)
    {
        textures[name] = texture;
        Version++;
    }

    public Texture? GetTexture(string name) => textures.GetValueOrDefault(name).OrNull();

    public void SetKeyword(string keyword, bool on)
    {
        if (on ? keywords.Add(keyword) : keywords.Remove(keyword)) Version++;
    }

    public bool HasKeyword(string keyword) => keywords.Contains(keyword);

    internal IReadOnlyDictionary<string, Vector4> Values => values;

    void Set(string name, Vector4 value)
    {
        if (values.TryGetValue(name, out var old) && old == value) return;
        values[name] = value;
        Version++;
    }
}
