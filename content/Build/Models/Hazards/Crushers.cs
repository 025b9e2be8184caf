namespace Fivelane.Content;

/// <summary>
/// Presses that lift slowly and slam down. The head is a ring, so that a raised one hides neither the ball nor the rows behind it. That of the
/// deadly press is black and full of burning teeth that spread while it is up; the harmless one is a frame of plain path.
/// </summary>
public sealed class Crushers : IModelSet
{
    const float Low = 0.06f, High = 0.2f;

    public IEnumerable<Model> Models => [Crusher("Base/World/Enemies/04_enemyCrusher", 4), Crusher("Base/World/Enemies/84_Level10Crusher", 8)];

    static Model Crusher(string path, int sides) => new(path, () =>
    {
        var crusher = Nodes.Model(path);
        Nodes.Shadow(crusher, 0.5f, strength: 0.4f);
        Nodes.Sound(crusher, "Crusher");
        Upright.Shape("seat", crusher, Seat(), MaterialKind.General);

        // The game lifts it along its own y.
        var anim = new SceneObject("anim", Nodes.Stand("holder", crusher));
        Upright.Shape("state1", anim, Ring(sides, 0.47f, 0.1f, Surface.Side, Surface.Rim), MaterialKind.General);
        var deadly = Upright.Shape("state2", anim, Ring(sides, 0.45f, 0.15f, Surface.Body, Surface.Edge), MaterialKind.Enemy);
        Nodes.Ember(deadly, upright: true);
        Upright.Shape("altAnim", deadly, Spinner(), MaterialKind.Enemy);

        // The game pushes the teeth along their own z, so each has a holder that looks outwards.
        var tooth = Tooth();
        for (int side = 0; side < 4; side++)
        {
            var holder = new SceneObject("holder", deadly);
            holder.Transform.LocalAngles = new Vector3(0, side * 90, 0);
            Upright.Shape("part" + side, holder, tooth, MaterialKind.Enemy);
        }
        return crusher;
    });

    /// <param name="thick">The ball passes below the harmless one, which hides less of it when it is thin.</param>
    static Mesh Ring(int sides, float wide, float thick, Surface side, Surface top)
    {
        var mesh = new MeshBuilder();
        mesh.Column(sides, wide - thick, Low).To(wide - 0.03f, side.Shaded(0.6f)).Up(wide, High, side)
            .To(wide - thick + 0.02f, top).Up(wide - thick, Low, side.Shaded(0.7f));
        return mesh.ToUprightMesh("head");
    }

    /// <summary>A low star in the ring that turns fast during the stroke.</summary>
    static Mesh Spinner()
    {
        var mesh = new MeshBuilder();
        mesh.Around(3, m => m.Column(4, 0.04f, 0.09f, new(0.15f, 0), turn: 0).Up(0.045f, 0.15f, Surface.Edge).Tip(0.2f, Surface.Point));
        mesh.Column(6, 0.08f, 0.08f).Up(0.07f, 0.16f, Surface.Body).Tip(0.26f, Surface.Point);
        return mesh.ToUprightMesh("spinner");
    }

    static Mesh Tooth()
    {
        var mesh = new MeshBuilder();
        foreach (float x in (ReadOnlySpan<float>)[-0.15f, 0.15f])
            mesh.Column(4, 0, 0, new(x, 0.33f), turn: 0.5f).Up(0.09f, 0.18f, new(Sheet.DangerTop, new Marks(1, Glow: 1), new Marks(0.7f)))
                .Up(0.09f, 0.26f, Surface.Body).Lid(Surface.Lid);
        return mesh.ToUprightMesh("tooth");
    }

    /// <summary>Marks the place below it; whether that is deadly, only the head says.</summary>
    static Mesh Seat()
    {
        var mesh = new MeshBuilder();
        mesh.Column(4, 0.47f, 0).Up(0.45f, 0.035f, Surface.Side).To(0.39f, Surface.Rim).Up(0.37f, 0, Surface.Side.Shaded(0.7f));
        return mesh.ToMesh("seat");
    }
}
