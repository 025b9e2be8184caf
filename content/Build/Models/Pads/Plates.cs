namespace Fivelane.Content;

/// <summary>
/// Flat plates in a strong colour with a white sign: tiles that do something to the ball. What throws it up also has a curtain of light, to be
/// seen from far away.
/// </summary>
static class Plates
{
    const float Rim = 0.05f, Field = 0.03f;

    /// <summary>Where signs lie.</summary>
    public const float Low = Field, High = Field + 0.04f;

    /// <summary>A square plate. The sign is drawn with its forward end up, from <see cref="Low"/> to <see cref="High"/>.</summary>
    public static Mesh Square(Action<MeshBuilder> sign)
    {
        var mesh = new MeshBuilder();
        mesh.Column(4, 0.45f, 0).Up(0.44f, Rim - 0.01f, Surface.Side).Up(0.41f, Rim, Surface.Rim)
            .To(0.37f, Surface.Rim).Up(0.36f, Field, Surface.Side).Lid(Surface.Plate);
        sign(mesh);
        return mesh.ToUprightMesh("plate");
    }

    /// <summary>Below a node that stands upright.</summary>
    public static SceneObject Place(SceneObject stand, Action<MeshBuilder> sign, string name = "plate") =>
        Upright.Shape(name, stand, Square(sign), MaterialKind.Mover);

    public static void Curtain(SceneObject stand, float height = 1.7f)
    {
        Nodes.Sprite("light", stand, "Glow", SpriteCell.SoftDisc, new Vector2(0.95f), SpriteFacing.Floor, 0.45f, 0.4f, new Vector3(0, 0.042f, 0));
        Nodes.Sprite("curtain", stand, "Glow", SpriteCell.Curtain, new Vector2(0.43f, height / 2),
            SpriteFacing.Upright, 0.85f, 0.28f, new Vector3(0, height / 2 + 0.05f, 0.42f));
    }

    /// <summary>Arrowheads one behind the other; the first tip lies here.</summary>
    public static void Arrows(this MeshBuilder mesh, int count, float tip = 0.3f, float half = 0.2f)
    {
        for (int i = 0; i < count; i++) mesh.Chevron(tip - i * 0.19f, half, 0.1f, Low, High);
    }

    /// <summary>A ring of strokes, as a ball or a wheel is drawn.</summary>
    public static void Ring(this MeshBuilder mesh, float radius, int sides = 8, float thickness = 0.07f)
    {
        for (int i = 0; i < sides; i++) mesh.Stroke(Corner(i), Corner(i + 1), thickness, Low, High);
        Vector2 Corner(int i) => radius * new Vector2(MathF.Cos(MathF.Tau * i / sides), MathF.Sin(MathF.Tau * i / sides));
    }

    public static void Line(this MeshBuilder mesh, float x0, float y0, float x1, float y1, float thickness = 0.07f) =>
        mesh.Stroke(new(x0, y0), new(x1, y1), thickness, Low, High);

    /// <summary>Sparks that fly when the ball sets a plate off.</summary>
    public static SceneObject Sparks(string name, SceneObject parent, int count = 18)
    {
        var node = new SceneObject(name, parent);
        node.AddComponent<ParticleSystem>(p =>
        {
            (p.Material, p.Cell, p.Paint, p.Stretch, p.Burst, p.Duration) =
                (Refer.Material("Materials/Glow"), (int)SpriteCell.Streak, 0.6f, 0.05f, count, 0.5f);
            (p.LifeLow, p.LifeHigh, p.SpeedLow, p.SpeedHigh, p.SizeLow, p.SizeHigh, p.Radius, p.Pull) =
                (0.25f, 0.5f, 1.5f, 3.5f, 0.04f, 0.08f, 0.3f, new Vector3(0, 0, 4));
        });
        return node;
    }
}
