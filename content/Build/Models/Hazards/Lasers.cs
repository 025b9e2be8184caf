namespace Fivelane.Content;

/// <summary>
/// A horned gun that looks at the player. It shows where it aims, shivers while it charges, opens its lids, and heats its column for fifteen rows.
/// </summary>
public sealed class Lasers : IModelSet
{
    const int Rows = 15;
    const float Eye = 0.46f;

    public IEnumerable<Model> Models => 
    [
        Laser("Base/World/Enemies/16_enemyLaser", horns: 1),
        Laser("Base/World/Enemies/48_enemyFloodLaser", horns: 0),
        Laser("Base/World/Enemies/145_Level17Laser", horns: 2),
    ];

    static Model Laser(string path, int horns) => new(path, () =>
    {
        var laser = Nodes.Model(path);
        Nodes.Ember(laser, upright: true);
        Nodes.Shadow(laser, 0.38f, upright: true);
        var anim = Upright.Shape("anim", laser, Gun(horns), MaterialKind.Enemy);
        Nodes.CastShadow(anim, 0.28f, 0.6f);

        // Two lids before the lens; the second one is the first one's mirror image, so that both open outwards.
        var lid = Lid();
        for (int side = 0; side < 2; side++)
        {
            var hinge = new SceneObject("hinge", anim);
            hinge.Transform.LocalPosition = new Vector3(side == 0 ? 0.2f : -0.2f, Eye, -0.3f);
            if (side == 1) hinge.Transform.LocalScale = new Vector3(-1, 1, 1);
            Upright.Shape("part" + side, hinge, lid, MaterialKind.Enemy);
        }

        var glow = new SceneObject("altAnim", laser);
        glow.Transform.LocalPosition = new Vector3(0, Eye, -0.4f);
        glow.AddComponent<ParticleEmitter>(e =>
        {
            (e.Material, e.Cell, e.Paint) = (Refer.Material("Materials/Ember"), (int)SpriteCell.SoftDisc, 0.5f);
            (e.MinimumEnergy, e.MaximumEnergy, e.MinimumSize, e.MaximumSize) = (0.15f, 0.35f, 0.08f, 0.2f);
            e.RandomVelocity = new Vector3(1.2f, 1.2f, 1.2f);
        });
        Nodes.Sound(laser, "LaserCharge");
        Nodes.Sound(laser, "Laser", "altSound");

        var aiming = new SceneObject("state1", laser);
        aiming.Transform.LocalAngles = -Upright.Angles; // back to the world's axes
        Beams.Aim(aiming, Rows);
        var firing = new SceneObject("state2", laser);
        firing.Transform.LocalAngles = aiming.Transform.LocalAngles;
        Beams.Heat(firing, Rows, Beams.Shine(firing, Rows, Eye));
        return laser;
    });

    static Mesh Gun(int horns)
    {
        var mesh = new MeshBuilder();
        mesh.Block(0.37f, 0, 0.22f);
        mesh.Put(Solids.Turned(90, 0, 0) * Solids.At(0, 0, Eye), m => m.Column(8, 0.2f, -0.3f).To(0.24f, Surface.Below)
            .Up(0.25f, 0.2f, Surface.Body).Up(0.2f, 0.27f, Surface.Edge).Up(0.1f, 0.21f, Surface.Edge).Lid(Surface.Edge));
        for (int i = 0; i < 2 * horns; i++)
            mesh.Column(4, 0.07f, 0.5f, new(i % 2 == 0 ? -0.2f : 0.2f, 0.1f - i / 2 * 0.24f)).Up(0.05f, 0.68f, Surface.Body).Tip(0.97f, Surface.Edge);
        return mesh.ToUprightMesh("gun");
    }

    /// <summary>Covers half of the lens; its hinge is on the outer side.</summary>
    static Mesh Lid()
    {
        var mesh = new MeshBuilder();
        mesh.Box(new(-0.2f, -0.03f, -0.2f), new(0, 0.02f, 0.2f), Surface.Body, Surface.Edge, Surface.Below);
        return mesh.ToUprightMesh("lid");
    }
}
