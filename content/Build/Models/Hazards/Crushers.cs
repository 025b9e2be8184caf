namespace Fivelane.Content;

/// <summary>
/// Presses that lift slowly and slam down. The deadly one has teeth that spread while it is up, and a burning plate below it; the harmless one
/// has neither.
/// </summary>
public sealed class Crushers : IModelSet
{
    public IEnumerable<Model> Models => [Crusher("Base/World/Enemies/04_enemyCrusher", 4), Crusher("Base/World/Enemies/84_Level10Crusher", 8)];

    static Model Crusher(string path, int sides) => new(path, () =>
    {
        var crusher = Nodes.Model(path);
        Nodes.Shadow(crusher, 0.5f, strength: 0.8f);
        var anim = Nodes.Stand("anim", crusher);
        Upright.Shape("head", anim, Head(sides), MaterialKind.Enemy);
        Upright.Shape("altAnim", anim, Spinner(), MaterialKind.Enemy);

        // The game pushes the teeth along their own z, so each has a holder that looks outwards.
        var tooth = Tooth();
        for (int side = 0; side < 4; side++)
        {
            var holder = new SceneObject("holder", anim);
            holder.Transform.LocalAngles = new Vector3(0, side * 90, 0);
            Upright.Shape("part" + side, holder, tooth, MaterialKind.Enemy);
        }
        Nodes.Sound(crusher, "Crusher");

        Upright.Shape("state1", crusher, Plate(Surface.Lid), MaterialKind.Enemy);
        var deadly = Upright.Shape("state2", crusher, Plate(Surface.Edge), MaterialKind.Enemy);
        Nodes.Ember(deadly);
        return crusher;
    });

    /// <summary>A heavy slab with a well in its lid, where the spinner sits.</summary>
    static Mesh Head(int sides)
    {
        const float low = 0.16f, high = 0.56f;
        float wide = sides == 4 ? 0.46f : 0.49f;
        var mesh = new MeshBuilder();
        mesh.Column(sides, 0, low).To(wide - 0.06f, Surface.Below).Up(wide, low + 0.05f, Surface.Edge).Up(wide, high - 0.05f, Surface.Body)
            .Up(wide - 0.05f, high, Surface.Edge).To(0.29f, Surface.Lid).Up(0.25f, high - 0.05f, Surface.Edge).Lid(Surface.Lid.Shaded(0.7f));
        return mesh.ToUprightMesh("head");
    }

    /// <summary>A low star that turns fast during the stroke.</summary>
    static Mesh Spinner()
    {
        var mesh = new MeshBuilder();
        mesh.Around(3, m => m.Column(4, 0.045f, 0.5f, new(0.13f, 0), turn: 0).Up(0.05f, 0.57f, Surface.Edge).Tip(0.6f, Surface.Point));
        mesh.Column(6, 0.1f, 0.5f).Up(0.09f, 0.58f, Surface.Body).Tip(0.74f, Surface.Point);
        return mesh.ToUprightMesh("spinner");
    }

    static Mesh Tooth()
    {
        var mesh = new MeshBuilder();
        foreach (float x in (ReadOnlySpan<float>)[-0.15f, 0.15f])
            mesh.Column(4, 0, 0, new(x, 0.33f), turn: 0.5f).Up(0.09f, 0.18f, new(Sheet.DangerTop, new Marks(1, Glow: 1), new Marks(0.7f))).Up(0.09f, 0.26f, Surface.Body).Lid(Surface.Lid);
        return mesh.ToUprightMesh("tooth");
    }

    /// <summary>Marks the place that will be hit.</summary>
    static Mesh Plate(Surface border)
    {
        var mesh = new MeshBuilder();
        mesh.Column(4, 0.42f, 0).Up(0.4f, 0.015f, Surface.Body).To(0.34f, border).Lid(Surface.Lid.Shaded(0.8f));
        return mesh.ToMesh("plate");
    }
}
