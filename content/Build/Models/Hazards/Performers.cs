namespace Fivelane.Content;

/// <summary>Props of single worlds that the game moves partly by itself: tops, riders, doors, lamps.</summary>
public sealed class Performers : IModelSet
{
    const string Pack = "Pack/World/";

    public IEnumerable<Model> Models =>
    [
        Performer(Pack + "Level25/Enemies/217_Level2525Gyroscope", Gyroscope),
        Monocycle(Pack + "Level42/Enemies/355_Level42_MonocycleRight", new(90, 180, 0)),
        Monocycle(Pack + "Level42/Enemies/356_Level42_MonocycleLeft", Upright.Angles),
        Performer(Pack + "Level42/Enemies/361_Level42_Door", TentDoor),
        Performer(Pack + "Level46/Enemies/387_Level46_Light1", StageLight),
        Performer(Pack + "Level52/Enemies/646_Level52_lazhu", Candle),
    ];

    static Model Performer(string path, Action<SceneObject> build) => new(path, () =>
    {
        var model = Nodes.Model(path);
        Nodes.Ember(model);
        Nodes.Shadow(model, 0.4f);
        build(model);
        return model;
    });

    static Mesh Draw(Action<MeshBuilder> build)
    {
        var mesh = new MeshBuilder();
        build(mesh);
        return mesh.ToUprightMesh("body");
    }

    /// <summary>A spinning top whose arms sweep the cells around it.</summary>
    static void Gyroscope(SceneObject model) => Upright.Shape("anim", model, Draw(m =>
    {
        m.Column(8, 0.03f, 0).Up(0.34f, 0.55f, Surface.Body).Up(0.34f, 0.62f, Surface.Edge).Up(0.16f, 0.9f, Surface.Body)
            .Up(0.12f, 1.9f, Surface.Body).Up(0.2f, 2, Surface.Edge).Tip(2.55f, Surface.Point);
        m.Around(4, a => a.Blade(0.2f, 1.4f, 0.16f, 0.6f, 0.06f));
    }), MaterialKind.Enemy).Transform.LocalAngles = Upright.Angles;

    /// <summary>A rider who goes two lanes along his stand's negative x, and kills where he arrives.</summary>
    static Model Monocycle(string path, Vector3 stand) => new(path, () =>
    {
        var model = Nodes.Model(path);
        const float turn = 0.8f, radius = 0.34f;
        Clip Ride(string name, float lean) =>
            new(name, turn, new("wheel", ClipChannel.AngleZ, Curve.Straight(0, 0, turn, 360)),
            Nodes.Ease("rider", ClipChannel.AngleZ, -lean, lean, 0, turn));
        var actor = Nodes.Actor(model, Ride("anim1", 8), Ride("anim2", -8));
        actor.Transform.Parent!.LocalAngles = stand;
        Nodes.WarningCell(actor.Transform.Parent.Object, new Vector3(-2, 0.043f, 0));
        Nodes.Ember(actor, upright: true);
        Nodes.Shadow(actor, 0.4f, upright: true);
        actor.GetComponent<ClipPlayer>()!.Style = PlayStyle.Loop;
        Upright.Shape("wheel", actor, Draw(m =>
        {
            m.Ring(10, 0.14f, 4);
            m.Move(0, Matrix4x4.CreateScale(radius / Wheels.Radius));
        }), MaterialKind.Enemy).Transform.LocalPosition = new Vector3(0, radius, 0);
        Upright.Shape("rider", actor, Draw(m => m.Put(Solids.At(0, 0, radius * 1.6f),
            f => f.Figure(new(0, 0.64f) { Arms = 100, Hat = Hat.Cone, Girth = 0.24f }))), MaterialKind.Enemy);
        return model;
    });

    /// <summary>Bars five lanes; only a ball that rolls through the middle gets past. A ring of light shows where.</summary>
    static void TentDoor(SceneObject model)
    {
        const float seconds = 0.6f, height = 2.4f;
        var actor = Nodes.Actor(model, new Clip("anim1", seconds, Nodes.Ease("curtains", ClipChannel.Y, -height, 0, 0, seconds)));
        Upright.Shape("arch", actor, Draw(m =>
        {
            m.Box(new(-2.5f, -0.2f, height), new(2.5f, 0.2f, height + 0.3f), Surface.Body, Surface.Edge, Surface.Below);
            m.Box(new(-0.5f, -0.16f, 1.2f), new(0.5f, 0.16f, height), Surface.Body, Surface.Lid, Surface.Edge);
            m.Column(4, 0.5f, height + 0.28f).Up(0.48f, height + 0.34f, Surface.Edge).Tip(height + 0.9f, Surface.Point);
        }), MaterialKind.Enemy);
        Upright.Shape("curtains", actor, Draw(m =>
        {
            foreach (int lane in (ReadOnlySpan<int>)[-2, -1, 1, 2])
                for (int fold = 0; fold < 3; fold++)
                    m.Column(4, 0.16f, 0, new(lane + (fold - 1) / 3f, 0), turn: 0)
                        .Up(0.16f, 0.08f, Surface.Edge).Up(0.13f, height, Surface.Foot).Lid(Surface.Lid);
        }), MaterialKind.Enemy).Transform.LocalPosition = new Vector3(0, -height, 0);
        var ring = new SceneObject("particles", model);
        ring.AddComponent<ParticleSystem>(p =>
        {
            (p.Material, p.Cell, p.Paint, p.Loops, p.Duration, p.Rate, p.IsAttached) =
                (Refer.Material("Materials/Glow"), (int)SpriteCell.Ring, 0.5f, true, 1, 3, true);
            (p.LifeLow, p.LifeHigh, p.SpeedLow, p.SpeedHigh, p.SizeLow, p.SizeHigh) = (0.8f, 0.8f, 0, 0, 0.55f, 0.55f);
        });
        ring.AddComponent<ScaleTween>(t => (t.From, t.To, t.Duration, t.StartsByItself) = (new Vector3(0.2f), Vector3.One, seconds, false));
        ring.Transform.LocalPosition = new Vector3(0, -0.25f, -0.6f);
    }

    static void StageLight(SceneObject model)
    {
        const float seconds = 0.5f;
        var actor = Nodes.Actor(model, new Clip("anim1", seconds, Nodes.Ease("lamp", ClipChannel.AngleX, -70, 0, 0, seconds)));
        Upright.Shape("foot", actor, Draw(m => m.Block(0.38f, 0, 0.14f, sides: 8)), MaterialKind.Enemy);
        var lamp = Upright.Shape("lamp", actor, Draw(m => m.Column(8, 0.1f, -0.05f)
            .Up(0.1f, 0.2f, Surface.Body).Up(0.26f, 0.3f, Surface.Body).Up(0.32f, 0.62f, Surface.Body)
            .Up(0.26f, 0.68f, Surface.Edge).Up(0.18f, 0.6f, Surface.Edge).Lid(Surface.Edge)), MaterialKind.Enemy);
        lamp.Transform.LocalPosition = new Vector3(0, 0.14f, 0);
    }

    static void Candle(SceneObject model)
    {
        const float seconds = 0.7f, height = 2.1f;
        var actor = Nodes.Actor(model, new Clip("Take 001", seconds, Nodes.Ease("wax", ClipChannel.Y, -height, 0, 0, seconds)));
        Upright.Shape("wax", actor, Draw(m => m.Column(8, 0.3f, 0)
            .Up(0.28f, 0.1f, Surface.Edge).Up(0.25f, height - 0.2f, Surface.Foot).Up(0.29f, height - 0.14f, Surface.Edge)
            .Up(0.2f, height - 0.04f, Surface.Edge).Lid(Surface.Lid)), MaterialKind.Enemy).Transform.LocalPosition = new Vector3(0, -height, 0);
        new SceneObject("particles", model).AddComponent<ParticleSystem>(p =>
        {
            (p.Material, p.Cell, p.Paint, p.Loops, p.Duration, p.Rate) =
                (Refer.Material("Materials/Ember"), (int)SpriteCell.SoftDisc, 0.6f, true, 1, 24);
            (p.LifeLow, p.LifeHigh, p.SpeedLow, p.SpeedHigh, p.SizeLow, p.SizeHigh, p.Radius, p.Pull) =
                (0.3f, 0.6f, 0.1f, 0.4f, 0.12f, 0.24f, 0.08f, new Vector3(0, 0, -2.5f));
        }).Transform.LocalPosition = new Vector3(0, 0, -height - 0.1f);
    }
}
