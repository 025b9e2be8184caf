/*
 * Builds a pair of teleport rings and the two ends of a pipe. Teleport makes both rings from one
 * recipe, with isExit choosing arrows, gleam and sparks; PipeIn and PipeOut each pair a mesh with
 * a short clip. The ring, the mouth and the chimney are all meshed through Draw. Clip tracks find
 * their node by name, so the name in a track and the name of the shape must stay equal.
 */
namespace Fivelane.Content;

/// <summary>Rings that carry the ball off, and pipes that it rides through.</summary>
public sealed class Passages : IModelSet
{
    const string Pack = "Pack/World/";

    public IEnumerable<Model> Models =>
    [
        Teleport("Level26/Enemies/216_Level26_shunyiStart", isExit: false),
        Teleport("Level26/Enemies/217_Level26_shunyiEnd", isExit: true),
        new(Pack + "Level52/Enemies/603_Level50_PipeIn", PipeIn),
        new(Pack + "Level52/Enemies/604_Level50_PipeOut", PipeOut),
    ];

    /// <summary>The game sets its middle at the height of the ball. Sparks fly into the first ring and out of the other.</summary>
    static Model Teleport(string path, bool isExit) => new(Pack + path, () =>
    {
        const float radius = 0.56f;
        var ring = Nodes.Model(path);
        var state = Nodes.Stand("state01", ring, new Vector3(90, 0, 0));
        Upright.Shape("ring", state, Draw(m =>
        {
            m.Front(new(0, 0.06f, 0), r => r.Column(12, radius, 0).Up(radius + 0.05f, 0.06f, Surface.Side)
                .Up(radius, 0.12f, Surface.Rim).To(radius - 0.06f, Surface.Sign).Up(radius - 0.06f, 0, Surface.Side));
            // Four arrowheads sit on the band at 45, 135, 225 and 315 degrees. Unturned they point
            // away from the middle, as the exit needs; the entry turns them by 180 degrees to
            // point inwards.
            for (int i = 0; i < 4; i++)
                m.Put(Solids.Turned(0, 90 * i + 45, 0), a => a.Front(new(0, -0.07f, radius - 0.03f), f =>
                    f.Put(Solids.Turned(0, 0, isExit ? 0 : 180), c => c.Chevron(0.08f, 0.1f, 0.06f, 0, 0.04f))));
        }), MaterialKind.Mover);
        Nodes.Sprite("gleam", state, "Glow", SpriteCell.SoftDisc, new Vector2(radius), SpriteFacing.Eye, isExit ? 0.25f
            : 0.4f, 0.2f, new Vector3(0, 0, 0.08f));
        // At the exit sparks start within 0.1 of the middle; at the entry they start within 0.5,
        // which is the inner radius of the ring (0.56 - 0.06).
        new SceneObject("sparks", state).AddComponent<ParticleSystem>(p =>
        {
            (p.Material, p.Cell, p.Paint, p.Loops, p.PlaysByItself, p.Rate) =
                (Refer.Material("Materials/Glow"), (int)SpriteCell.Dot, 0.6f, true, true, 14);
            (p.LifeLow, p.LifeHigh, p.SpeedLow, p.SpeedHigh, p.SizeLow, p.SizeHigh, p.Radius) =
                (0.4f, 0.7f, 0.4f, 0.9f, 0.03f, 0.06f, isExit ? 0.1f : 0.5f);
        });
        return ring;
    });

    /// <summary>Opens towards the player and bends down into the path.</summary>
    static SceneObject PipeIn()
    {
        // Serves as the clip's length and as the end of both eases, so the mouth reaches full size
        // just as the clip ends.
        const float grow = 0.4f;
        var pipe = SceneObject.Template("603_Level50_PipeIn");
        var actor = Nodes.Actor(pipe, new Clip("anim1", grow,
            Nodes.Ease("mouth", ClipChannel.ScaleX, 0.7f, 1, 0, grow),
            Nodes.Ease("mouth", ClipChannel.ScaleY, 0.7f, 1, 0, grow)));
        Upright.Shape("mouth", actor, Draw(m =>
        {
            // Up takes an absolute height, so the step from 0.66 back to 0.1 runs down the inside
            // of the pipe. The darker shades there make the hole look deep.
            m.Front(new(0, 0.3f, 0.55f), f => f.Column(12, 0.5f, 0)
                .Up(0.5f, 0.4f, Surface.Side).Up(0.6f, 0.42f, Surface.Plate).Up(0.6f, 0.62f, Surface.Side).Up(0.56f, 0.66f, Surface.Rim)
                .To(0.48f, Surface.Rim).Up(0.46f, 0.1f, Surface.Side.Shaded(0.45f)).Lid(Surface.Side.Shaded(0.3f)));
            m.Column(8, 0.5f, 0, new(0, 0.34f)).Up(0.5f, 0.55f, Surface.Side).Up(0.36f, 0.95f, Surface.Plate).Lid(Surface.Plate);
        }), MaterialKind.Mover);
        // The rings have no speed, so shrinking is their whole motion. With 2.5 a second living
        // 0.8 seconds each, about two are visible at a time.
        new SceneObject("particles", pipe).AddComponent<ParticleSystem>(p =>
        {
            (p.Material, p.Cell, p.Paint, p.Loops, p.Rate) = (Refer.Material("Materials/Glow"), (int)SpriteCell.Ring, 0.6f, true, 2.5f);
            (p.LifeLow, p.LifeHigh, p.SpeedLow, p.SpeedHigh, p.SizeLow, p.SizeHigh) = (0.8f, 0.8f, 0, 0, 0.6f, 0.6f);
            p.SizeOverLife = Curve.Straight(0, 1.3f, 1, 0.2f); // draws the ball in
        });
        // Looks up the node made just above, so both names must change together; a failed search
        // would throw here.
        pipe.Transform.Find("particles")!.LocalPosition = new Vector3(0, -0.4f, -0.55f);
        return pipe;
    }

    /// <summary>A chimney that the ball leaps out of.</summary>
    static SceneObject PipeOut()
    {
        // Scales the times of the keys as well: the chimney squats to 0.6 at 0.105 s, stretches to
        // 1.2 at about 0.23 s and is back at 1 at 0.35 s, so a replay starts without a jump.
        const float puff = 0.35f;
        var pipe = SceneObject.Template("604_Level50_PipeOut");
        var actor = Nodes.Actor(pipe, new Clip("anim1", puff, new ClipTrack("50_yantong1002", ClipChannel.ScaleY,
            new Curve(new(0, 1), new(puff * 0.3f, 0.6f), new(puff * 0.65f, 1.2f), new(puff, 1)))));
        var chimney = Upright.Shape("50_yantong1002", actor, Draw(m => m.Column(12, 0.44f, 0)
            .Up(0.42f, 0.14f, Surface.Side).Up(0.5f, 0.16f, Surface.Plate).Up(0.5f, 0.26f, Surface.Side).Up(0.46f, 0.3f, Surface.Rim)
            .To(0.38f, Surface.Rim).Up(0.36f, 0.05f, Surface.Side.Shaded(0.4f)).Lid(Surface.Side.Shaded(0.25f))), MaterialKind.Mover);
        Plates.Sparks("glow06", chimney, 24);
        return pipe;
    }

    static Mesh Draw(Action<MeshBuilder> build)
    {
        var mesh = new MeshBuilder();
        build(mesh);
        return mesh.ToUprightMesh("passage");
    }
}
