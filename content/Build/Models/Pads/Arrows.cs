namespace Fivelane.Content;

/// <summary>Signs on tiles that carry the ball away, or that start by themselves. They point forward; the game turns them.</summary>
public sealed class Arrows : IModelSet
{
    public IEnumerable<Model> Models =>
    [
        new("Base/World/Arrows/01_moveArrow", () => Sign("01_moveArrow", "Mover", m => Chevrons(m, 0.02f, 0.28f))),
        new("Base/World/Arrows/02_moveAutoArrow", () => Sign("02_moveAutoArrow", "Mover", AutoArrow)),
    ];

    /// <summary>The second look is the fired one: the sign has sunk and glows no more.</summary>
    static SceneObject Sign(string name, string sound, Action<MeshBuilder> draw)
    {
        var sign = SceneObject.Template(name);
        Upright.Shape("state1", sign, Draw(0.055f, draw), MaterialKind.Mover);
        Upright.Shape("state2", sign, Draw(0.015f, draw), MaterialKind.Mover);
        Nodes.Sound(sign, sound);
        return sign;
    }

    static Mesh Draw(float height, Action<MeshBuilder> draw)
    {
        var mesh = new MeshBuilder();
        draw(mesh);
        mesh.Move(0, Matrix4x4.CreateScale(1, 1, height));
        return mesh.ToMesh("sign");
    }

    static void Chevrons(MeshBuilder mesh, params ReadOnlySpan<float> tips)
    {
        foreach (float tip in tips) mesh.Chevron(tip, 0.28f, 0.13f, 0, 1);
    }

    /// <summary>A single arrow with a shaft.</summary>
    static void AutoArrow(MeshBuilder mesh)
    {
        Chevrons(mesh, 0.3f);
        mesh.Stroke(new(0, -0.26f), new(0, 0.1f), 0.12f, 0, 1);
    }
}
