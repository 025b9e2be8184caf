namespace Fivelane.Engine;

/// <summary>Text that stands in the world, its lines centred on the object, upright along the object's y axis.</summary>
public sealed class Text3D : Drawable
{
    /// <summary>Pixels that letters are painted with, whatever their size in the world.</summary>
    const float Sharpness = 64;

    static readonly TextLayout layout = new();
    static readonly WidgetPicture picture = new();

    public string Text = "";
    public Color Color = Color.White;
    /// <summary>Height of a line in units of the object.</summary>
    public float CharacterSize = 1;

    readonly List<(Mesh Mesh, Material Material)> letters = [];
    string? shown;
    Vector2 reach;

    internal override void GetBounds(out Vector3 centre, out float radius)
    {
        var world = Transform.World;
        // The text is a field that may change at any time, so there is room for a long one.
        (centre, radius) = (world.Translation, MathF.Max(reach.Length(), 8) * CharacterSize * new Vector3(world.M11, world.M12, world.M13).Length());
    }

    internal override void AddTo(DrawQueue queue, in Eye eye, float distance)
    {
        Prepare();
        var world = Matrix4x4.CreateScale(CharacterSize) * Transform.World;
        foreach (var (mesh, material) in letters)
        {
            material.SetColor("_Color", Color);
            material.MainTexture!.ShownIn = Time.Frame;
            queue.Add(mesh, material, null, new Instance(world, new Vector4(0, 1, 0, 0)), distance);
        }
    }

    /// <summary>Makes the letters now instead of when they are first seen.</summary>
    public void Prepare()
    {
        if (Text != shown || HasLostTexture()) Write();
    }

    bool HasLostTexture()
    {
        foreach (var (_, material) in letters)
            if (material.MainTexture is null) return true;
        return false;
    }

    /// <summary>One mesh for each texture that the letters lie on.</summary>
    void Write()
    {
        shown = Text;
        letters.Clear();
        layout.Arrange(Text, Sharpness, FontWeight.Bold, 0, 0);
        picture.Begin(1);
        layout.Paint(picture, Vector2.Zero, Vector2.Zero, new Vector2(0.5f, 0.5f), 0, 0);
        reach = Vector2.Max(-picture.Low, picture.High) / Sharpness;
        int first = 0;
        foreach (var run in picture.Runs)
        {
            int count = run.End - first;
            var corners = new float[count * Mesh.Stride];
            var triangles = new ushort[count / 4 * 6];
            for (int i = 0; i < count; i++)
            {
                var c = picture.Corners[first + i];
                ReadOnlySpan<float> values = [c.Position.X / Sharpness, c.Position.Y / Sharpness, 0, c.Place.X, c.Place.Y, 0, 0, -1, 1, 0, 0, 0];
                values.CopyTo(corners.AsSpan(i * Mesh.Stride));
            }
            for (int i = 0; i < triangles.Length; i++) triangles[i] = (ushort)(i / 6 * 4 + "012023"[i % 6] - '0');
            var material = new Material("Picture") { MainTexture = run.Texture };
            material.SetColor("_Color", Color);
            MaterialPaint.Of(material);
            var mesh = new Mesh("Text", corners, triangles);
            Graphics.Prepare(mesh);
            letters.Add((mesh, material));
            first = run.End;
        }
        RefreshBounds();
    }
}
