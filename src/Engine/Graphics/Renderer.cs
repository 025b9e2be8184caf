namespace Fivelane.Engine;

/// <summary>Draws a mesh at its object with a material that others may share.</summary>
public sealed class Renderer : Component
{
    public Mesh? Mesh;

    /// <summary>Off: the object stays where it is but is not drawn.</summary>
    public bool IsDrawn = true;

    /// <summary>Four numbers of this one object: heat 0 to 1, brightness, and a shift on the texture sheet.</summary>
    public Vector4 Look = new(0, 1, 0, 0);

    [Copied] Material? sharedMaterial;
    [NotCopied] Dictionary<string, Vector4>? overrides;
    bool isOwn;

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
            if (!isOwn && sharedMaterial != null) (sharedMaterial, isOwn) = (new Material(sharedMaterial!), true);
            return sharedMaterial.OrNull();
        }
        set => (sharedMaterial, isOwn) = (value, true);
    }

    /// <summary>Seen by a camera in the last drawn frame.</summary>
    public bool IsVisible => VisibleInFrame >= Time.Frame - 1 && VisibleInFrame > 0;

    internal int VisibleInFrame { get; set; }
    internal IReadOnlyDictionary<string, Vector4>? Overrides => overrides;

    /// <summary>A value for this renderer alone; the material stays as it is.</summary>
    public void Override(string name, float value) => (overrides ??= [])[name] = new Vector4(value, 0, 0, 0);
    public void Override(string name, Color value) => (overrides ??= [])[name] = value.ToVector4();
    public void ClearOverrides() => overrides = null;

    protected internal override void OnEnable() => RenderList.Add(this);
    protected internal override void OnDisable() => RenderList.Remove(this);
}
