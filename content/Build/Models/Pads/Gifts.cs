namespace Fivelane.Content;

/// <summary>Things on tiles that give the ball something, or play a trick on it.</summary>
public sealed class Gifts : IModelSet
{
    const string Pack = "Pack/World/";

    public IEnumerable<Model> Models =>
    [
        new("Base/World/Enemies/151_EnemyBigBean", Force),
        new(Pack + "Level26/Enemies/221_Level26_FirePlace", FirePlace),
        new(Pack + "Level30/Enemies/250_Level30_Back6Tile", ReboundBoard),
        new(Pack + "Level34/Enemies/234_Level34Snow", SnowPatch),
        new(Pack + "Level42/Enemies/357_Level42_ClownDown", Clown),

        // These work unseen.
        Unseen("Level28/Enemies/247_Level28_SimulationNet"),
        Unseen("Level30/Enemies/266_Level30_SimulationDeceleration"),
        Unseen("Level34/Enemies/301_Level34_FatherChristmaShow"),
        Unseen("Level34/Enemies/302_Level34_FatherChristmaHide"),
        Unseen("Level40/Enemies/342_Level40_HideButton"),
        Unseen("Level42/Enemies/362_Level42_SimulationAirKillBall", "Signal"),
    ];

    static Model Unseen(string path, string? sound = null) => new(Pack + path, () =>
    {
        var model = Nodes.Model(path);
        if (sound is not null) Nodes.Sound(model, sound);
        return model;
    });

    /// <summary>A floating star that lets the ball break brittle blocks. Once taken, only its plate is left.</summary>
    static SceneObject Force()
    {
        const float middle = 0.6f;
        var gift = SceneObject.Template("151_EnemyBigBean");
        var back = new Vector3(90, 180, 0);
        var full = Nodes.Stand("state1", gift, back);
        Plates.Place(full, m => m.Ring(0.26f, 6));
        Upright.Shape("star", full, Draw(m => m.Put(Solids.At(0, 0, middle), s =>
        {
            s.Column(8, 0, -0.2f).Up(0.2f, 0, Surface.Side).Up(0.2f, 0.03f, Surface.Rim).Tip(0.2f, Surface.Plate);
            for (int i = 0; i < 8; i++)
                s.Put(Solids.Turned(0, 45 * i, 0),
                    a => a.Column(4, 0.07f, 0.16f).Up(0.05f, 0.2f, Surface.Plate).Tip(i % 2 == 0 ? 0.42f : 0.32f, Surface.Rim));
        })), MaterialKind.Mover);
        Nodes.Sprite("halo", full, "Glow", SpriteCell.Halo, new Vector2(0.7f), SpriteFacing.Eye, 0.35f, 0.4f, new Vector3(0, middle, 0.1f));
        Nodes.Shadow(gift, 0.3f);
        Plates.Place(Nodes.Stand("state2", gift, back), _ => { });
        Nodes.Sound(gift, "Shield");
        return gift;
    }

    /// <summary>Burns blue or red, as the theme wants it.</summary>
    static SceneObject FirePlace()
    {
        var place = SceneObject.Template("221_Level26_FirePlace");
        var state = Nodes.Stand("state01", place, new Vector3(0, 180, 180));
        Upright.Shape("bowl", state, Draw(m =>
        {
            m.Column(8, 0.3f, 0).Up(0.32f, 0.06f, Surface.Edge).Up(0.14f, 0.14f, Surface.Foot).Up(0.42f, 0.42f, Surface.Body)
                .Up(0.44f, 0.48f, Surface.Edge).To(0.34f, Surface.Edge).Up(0.2f, 0.38f, Surface.Body).Lid(Surface.Edge);
        }), MaterialKind.Enemy);
        foreach (var (name, material) in (ReadOnlySpan<(string, string)>)[("blue_fire", "Glow"), ("red_fire", "Ember")])
        {
            var fire = new SceneObject(name, state);
            fire.Transform.LocalPosition = new Vector3(0, 0.5f, 0);
            fire.AddComponent<ParticleSystem>(p =>
            {
                (p.Material, p.Cell, p.Paint, p.Loops, p.PlaysByItself, p.Rate) =
                    (Refer.Material("Materials/" + material), (int)SpriteCell.SoftDisc, 0.7f, true, true, 22);
                (p.LifeLow, p.LifeHigh, p.SpeedLow, p.SpeedHigh, p.SizeLow, p.SizeHigh, p.Radius, p.Pull) =
                    (0.25f, 0.45f, 0.1f, 0.4f, 0.16f, 0.28f, 0.18f, new Vector3(0, 0, -3));
            });
        }
        return place;
    }

    /// <summary>Throws a rolling ball back. It brings its own tile, and wobbles when it was hit.</summary>
    static SceneObject ReboundBoard()
    {
        const float wobble = 0.5f;
        var board = SceneObject.Template("250_Level30_Back6Tile");
        var state = new SceneObject("state01", board); // the game turns the model upright
        Upright.Shape("slab", state, Slabs.UprightTile(), MaterialKind.Mover);
        var plate = new SceneObject("level_30_fantanban", state);
        plate.AddComponent<ClipPlayer>().Clips =
        [
            new("anim1", wobble, new ClipTrack("panel", ClipChannel.AngleX,
                new Curve(new(0, 0), new(wobble * 0.2f, 22), new(wobble * 0.5f, -12), new(wobble * 0.75f, 6), new(wobble, 0))))
        ];
        Upright.Shape("panel", plate, Draw(m =>
        {
            m.Box(new(-0.44f, 0.2f, 0), new(0.44f, 0.32f, 0.8f), Surface.Side, Surface.Rim);
            m.Front(new(0, 0.19f, 0.4f), f => f.Put(Solids.Turned(0, 0, 180), c =>
                { foreach (float tip in (ReadOnlySpan<float>)[0.26f, 0.06f]) c.Chevron(tip, 0.26f, 0.1f, 0, 0.03f); }));
        }), MaterialKind.Mover);
        var effect = new SceneObject("tx_back", plate);
        var sparks = Plates.Sparks("lizi", effect).GetComponent<ParticleSystem>()!;
        (sparks.Loops, sparks.PlaysByItself, sparks.Burst, sparks.Rate) = (true, true, 0, 6);
        return board;
    }

    /// <summary>Hides the tile below it, and nothing else.</summary>
    static SceneObject SnowPatch()
    {
        var snow = SceneObject.Template("234_Level34Snow");
        Upright.Shape("heap", Nodes.Stand("stand", snow, new Vector3(0, 0, 180)), Draw(m =>
        {
            foreach (var (x, y, wide, high) in (ReadOnlySpan<(float, float, float, float)>)
                [(0, 0, 0.46f, 0.12f), (-0.16f, 0.1f, 0.26f, 0.19f), (0.18f, -0.12f, 0.22f, 0.16f)])
                m.Column(8, wide, 0, new(x, y)).Up(wide * 0.94f, high * 0.5f, Surface.Rim.Shaded(0.92f))
                    .Up(wide * 0.6f, high, Surface.Rim).Lid(Surface.Rim);
        }), MaterialKind.General);
        return snow;
    }

    /// <summary>Comes down on a trapeze with its own tile at its feet, and throws the ball on.</summary>
    static SceneObject Clown()
    {
        const float throwing = 0.4f, feet = -0.5f; // the game moves its middle
        var model = SceneObject.Template("357_Level42_ClownDown");
        var anim = new SceneObject("anim", model);
        var stand = Nodes.Stand("level_42_xiaochou02", anim, new Vector3(90, 180, 0));
        stand.AddComponent<ClipPlayer>().Clips = [new("anim1", throwing,
            new ClipTrack("carrier", ClipChannel.Y,
                new Curve(new(0, 0), new(throwing * 0.35f, -0.14f), new(throwing * 0.7f, 0.25f), new(throwing, 0))))];
        var carrier = Upright.Shape("carrier", stand, Draw(m =>
        {
            m.Column(8, 0.48f, feet - 0.08f).Up(0.48f, feet - 0.02f, Surface.Side).Up(0.44f, feet, Surface.Rim).Lid(Surface.Plate);
            m.Put(Solids.At(0, 0.34f, feet), f => f.Figure(new(0, 1.5f) { Face = Face.Smile, Hat = Hat.Curls, Arms = 150, Girth = 0.3f }));
            foreach (int side in (ReadOnlySpan<int>)[-1, 1]) m.Bar(new(side * 0.44f, 0.3f, feet), new(side * 0.44f, 0.3f, 4), 0.02f, 3, Surface.Rim);
        }), MaterialKind.Mover);
        carrier.Transform.LocalPosition = Vector3.Zero;
        _ = new SceneObject("altAnim", model);
        Nodes.Sound(model, "Toy");
        return model;
    }

    static Mesh Draw(Action<MeshBuilder> build)
    {
        var mesh = new MeshBuilder();
        build(mesh);
        return mesh.ToUprightMesh("gift");
    }
}
