using static Fivelane.Content.BallEffects;

namespace Fivelane.Content;

/// <summary>The ball that rolls, with everything it may carry, and the body of the plain role.</summary>
public sealed class BallModels : IModelSet
{
    const float Radius = 0.5f;

    public IEnumerable<Model> Models => [new("Base/World/Core/02_ball", Ball), new("Ball/DefaultBall", DefaultBall)];

    static SceneObject Ball()
    {
        var root = SceneObject.Template("02_ball");
        var ball = root.AddComponent<Ball>();
        var offset = new SceneObject("offset", root);
        ball.OffsetGroup = offset.Transform;
        ball.DisplayGroup = new SceneObject("display", offset).Transform;
        ball.PowerupsGroup = new SceneObject("powerups", offset).Transform;

        AddGroundLight(root, ball.PowerupsGroup.Object);

        // The game turns these about the vertical while they are shown.
        SceneObject power = ball.PowerupsGroup.Object;
        ball.SuperJumpPowerupGroup = Whirl("super_jump", power, new Blades(3, 0.56f, 0.3f, 0.12f)).Transform;
        ball.ShootBallJumpPowerupGroup = Whirl("shoot_ball", power, new(2, 0.54f, 0.16f, 0, 0.15f), new(2, 0.5f, 0.16f, 0, -0.2f)).Transform;
        ball.SuccessiveJumpGroup = Whirl("successive_jump", power, new Blades(4, 0.54f, 0.2f, -0.1f, -0.1f)).Transform;
        ball.BallFlyGroup = Whirl("ball_fly", power, new(4, 0.56f, 0.5f, 0.2f), new(4, 0.5f, 0.3f, -0.1f, -0.25f)).Transform;
        ball.XunYunGroup = Whirl("reversed", offset, new Blades(5, 0.3f, 0.16f, 0, 0.62f)).Transform;
        ball.CollapsingForceGroup = Whirl("collapsing_force", offset, new(6, 0.52f, 0.34f, -0.25f, 0.1f),
            new(6, 0.52f, 0.34f, 0.25f, -0.1f)).Transform;
        ball.ShieldQuad = Shell("shield", offset, 0.66f).Transform;

        var invincible = Shell("invincible", offset, 0.6f);
        invincible.AddComponent<AnimationCurveForBall>();
        ball.InvincibleGroup = invincible.Transform;

        var revive = new SceneObject("revive", offset);
        Burst(new SceneObject("path_01", new SceneObject("effect", revive)), 24, 2.5f);
        ball.ReviveGroup = revive.Transform;
        ball.ShockWave = Burst(new SceneObject("shock_wave", offset), 18, 5);

        AudioSource Sound(string name)
        {
            var node = new SceneObject(name, root);
            return node.AddComponent<AudioSource>(s => s.Clip = Refer.Sound("Base/Sound/" + name));
        }
        (ball.ExplodeSound, ball.PickupSound, ball.ShieldSound, ball.CrownSound, ball.BoxSound) =
            (Sound("Explode"), Sound("Pickup"), Sound("Shield"), Sound("Crown"), Sound("Box"));
        (ball.SuccessiveJumperSound, ball.AccelerateSound, ball.DecelerationSound) =
            (Sound("SuccessiveJump"), Sound("Accelerate"), Sound("Deceleration"));
        (ball.TeleportingSound, ball.SuperJumpSound) = (Sound("Teleport"), Sound("SuperJump"));
        return root;
    }

    /// <summary>Three qualities of the same ball, and the pieces it breaks into.</summary>
    static SceneObject DefaultBall()
    {
        var root = SceneObject.Template("DefaultBall");
        var flat = new SceneObject("bank", new SceneObject("QuadGroup", root));
        Upright.Shape("picture", new SceneObject("BallQuad", flat), Picture(), MaterialKind.BallQuad).AddComponent<FacesCamera>();
        var bank = new SceneObject("bank", new SceneObject("GeoGroup", root));
        Upright.Shape("BallGeo_LowPoly", bank, Sphere("ball_low", 6), MaterialKind.Ball);
        Upright.Shape("BallGeo_HighPoly", bank, Sphere("ball_high", 14), MaterialKind.Ball);

        // Shown off, it doesn't wear the colours of a world.
        var shown = Upright.Shape("ball_frag", root, Sphere("ball_shown", 14), MaterialKind.DisplayDefaultBall);
        shown.Transform.LocalAngles = new Vector3(-24, 32, 8); // otherwise its joints would lie on the outline
        shown.SetActive(false);

        // Eight panels, as drawn on the ball. The game sends each along its parent's z, very fast, so the parents are small; and all of them
        // go upwards, where they can be seen.
        const float slowness = 0.3f;
        var fragments = new SceneObject("FragmentsGroup", root);
        for (int part = 0; part < MeshBuilder.BallParts; part++)
        {
            var side = MeshBuilder.PartDirection(part);
            var holder = new SceneObject("way" + part, fragments).Transform;
            holder.LocalRotation = Angles.LookRotation(new Vector3(side.X, side.Y + 0.4f, side.Z > 0 ? -0.9f : -0.15f), Vector3.UnitY);
            holder.LocalScale = new Vector3(slowness);
            var panel = Upright.Shape("panel" + part, holder.Object, Panel(part), MaterialKind.Ball).Transform;
            (panel.LocalRotation, panel.LocalScale) = (Quaternion.Inverse(holder.LocalRotation), new Vector3(1 / slowness));
        }
        return root;
    }

    internal static Mesh Sphere(string name, int steps)
    {
        var mesh = new MeshBuilder();
        mesh.Ball(Radius, new Marks(1), steps);
        return mesh.ToMesh(name);
    }

    /// <summary>What weak devices show instead of a ball.</summary>
    static Mesh Picture()
    {
        var mesh = new MeshBuilder();
        mesh.Quad(new(-Radius, -Radius, 0), new(Radius, -Radius, 0), new(Radius, Radius, 0), new(-Radius, Radius, 0), new Marks(1));
        return mesh.ToMesh("ball_picture");
    }

    /// <summary>As thick as a shell; its inside glows.</summary>
    static Mesh Panel(int part)
    {
        const float inner = 0.76f;
        const int steps = 5;
        var mesh = new MeshBuilder();
        mesh.BallPart(part, Radius, new Marks(1), steps);
        int inside = mesh.Count;
        mesh.BallPart(part ^ 7, Radius * inner, new Marks(1, Glow: 0.75f), steps); // the opposite part, turned inside out through the middle
        mesh.Move(inside, Matrix4x4.CreateScale(-1));
        return mesh.ToMesh("panel");
    }
}
