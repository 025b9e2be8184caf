namespace Fivelane.Content;

/// <summary>A gun that comes up and holds a beam across the lanes beside it.</summary>
public sealed class Turrets : IModelSet
{
    public IEnumerable<Model> Models => [new("Base/World/Enemies/17_enemyTurret", Turret)];

    /// <summary>Unturned it shoots towards the player. All of it lies as the world does, with heights against z.</summary>
    static SceneObject Turret()
    {
        var turret = SceneObject.Template("17_enemyTurret");
        Nodes.Ember(turret);
        Nodes.Shadow(turret, 0.36f);
        var anim = new SceneObject("anim", turret);
        Upright.Shape("turret_body", anim, Body(), MaterialKind.Enemy);

        // The game stretches the beam along its own z to as many lanes as it crosses, and turns its flat side to the camera.
        var beam = new SceneObject("laser", anim);
        beam.AddComponent<Renderer>(r => (r.Mesh, r.SharedMaterial) = (Beam(), Refer.Material("Materials/Beam")));
        beam.Transform.LocalAngles = new Vector3(90, 0, 0);
        new SceneObject("particles", anim).AddComponent<ParticleSystem>(p =>
        {
            (p.Material, p.Cell, p.Paint, p.Loops, p.Duration, p.Rate) =
                (Refer.Material("Materials/Ember"), (int)SpriteCell.SoftDisc, 0.5f, true, 1, 30);
            (p.LifeLow, p.LifeHigh, p.SpeedLow, p.SpeedHigh, p.SizeLow, p.SizeHigh) = (0.15f, 0.3f, 0.5f, 1.5f, 0.1f, 0.25f);
        }).Transform.LocalPosition = new Vector3(0, -0.35f, -0.3f);
        Nodes.Sound(turret, "Turret");
        Nodes.Sound(turret, "Shot", "altSound");
        return turret;
    }

    static Mesh Body()
    {
        var mesh = new MeshBuilder();
        mesh.Column(8, 0.4f, -0.3f).Up(0.38f, 0.1f, Surface.Foot).Up(0.34f, 0.14f, Surface.Edge)
            .Up(0.3f, 0.4f, Surface.Body).Up(0.24f, 0.46f, Surface.Edge).Tip(0.6f, Surface.Point);
        mesh.Bar(new(0, -0.1f, 0.3f), new(0, -0.47f, 0.3f), 0.12f, 8, Surface.Body, 0.15f, Surface.Edge);
        return mesh.ToMesh("body");
    }

    /// <summary>One lane long, along z.</summary>
    static Mesh Beam()
    {
        const float half = 0.2f, quarter = 0.25f;
        var mesh = new MeshBuilder { Cell = new(2 * quarter, quarter, 3 * quarter, 2 * quarter) }; // the sheet's beam
        mesh.Quad(new(-half, 0, 0), new(half, 0, 0), new(half, 1, 0), new(-half, 1, 0), new Marks(1));
        mesh.Move(0, Solids.Turned(90, 0, 0) * Matrix4x4.CreateScale(1, 1, -1));
        return mesh.ToMesh("beam");
    }
}
