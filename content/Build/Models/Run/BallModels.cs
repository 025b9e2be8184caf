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

        ball.SuperJumpPowerupGroup = Wings("super_jump", ball.PowerupsGroup.Object, 1).Transform;
        ball.ShootBallJumpPowerupGroup = Ring("shoot_ball", ball.PowerupsGroup.Object, 0.7f, -0.1f).Transform;
        ball.SuccessiveJumpGroup = Ring("successive_jump", ball.PowerupsGroup.Object, 0.62f, 0.2f).Transform;
        ball.BallFlyGroup = Wings("ball_fly", ball.PowerupsGroup.Object, 1.5f).Transform;
        ball.CollapsingForceGroup = Shell("collapsing_force", offset, 0.72f).Transform;
        ball.XunYunGroup = Ring("reversed", offset, 0.45f, -0.65f).Transform;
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
        (ball.ExplodeSound, ball.PickupSound, ball.ShieldSound, ball.CrownSound, ball.BoxSound) = (Sound("Explode"), Sound("Pickup"), Sound("Shield"), Sound("Crown"), Sound("Box"));
        (ball.SuccessiveJumperSound, ball.AccelerateSound, ball.DecelerationSound) = (Sound("SuccessiveJump"), Sound("Accelerate"), Sound("Deceleration"));
        (ball.TeleportingSound, ball.SuperJumpSound) = (Sound("Teleport"), Sound("SuperJump"));
        return root;
    }

    /// <summary>Three qualities of the same ball, and the pieces it breaks into.</summary>
    static SceneObject DefaultBall()
    {
        var root = SceneObject.Template("DefaultBall");
        var flat = new SceneObject("bank", new SceneObject("QuadGroup", root));
        Upright.Shape("BallQuad", flat, Sphere("ball_simple", 4), MaterialKind.Ball);
        var bank = new SceneObject("bank", new SceneObject("GeoGroup", root));
        Upright.Shape("BallGeo_LowPoly", bank, Sphere("ball_low", 6), MaterialKind.Ball);
        Upright.Shape("BallGeo_HighPoly", bank, Sphere("ball_high", 14), MaterialKind.Ball);

        // Shown off, it doesn't wear the colours of a world.
        Upright.Shape("ball_frag", root, Sphere("ball_shown", 14), MaterialKind.DisplayDefaultBall).SetActive(false);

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

    /// <summary>What the ball does to the path: its shadow and its light, which go with its body, and the trail it leaves.</summary>
    static void AddGroundLight(SceneObject ball, SceneObject body)
    {
        var trail = new SceneObject("trail", ball);
        trail.AddComponent<GroundContact>(c =>
        {
            c.Spots = [Spot("shadow", "Shadow", SpriteCell.SquareShadow, 0.4f, 0.7f, 0.4f), Spot("cast", "Shadow", SpriteCell.SquareShadow, 0.36f, 0.35f, 0), Spot("light", "Glow", SpriteCell.SoftDisc, 0.95f, 0.3f, 0.4f)];
            c.Trail = trail.AddComponent<WorldTrail>(t => (t.Material, t.Cell, t.Color) = (Refer.Material("Materials/BallTrail"), (int)SpriteCell.Trail, Color.White.WithAlpha(0.8f)));
        });

        // The lower it hangs on the ball, the nearer below it the spot lies.
        CastShadow Spot(string name, string material, SpriteCell cell, float half, float strength, float below)
        {
            var node = new SceneObject(name, body);
            node.Transform.LocalPosition = new Vector3(0, 0, below);
            return node.AddComponent<CastShadow>(s => (s.Material, s.Cell, s.Width, s.Strength, s.IsFloating) = (Refer.Material("Materials/" + material), (int)cell, half, strength, true));
        }
    }

    static Mesh Sphere(string name, int steps)
    {
        var mesh = new MeshBuilder();
        mesh.Ball(Radius, new Marks(1), steps);
        return mesh.ToMesh(name);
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

    static SceneObject Shell(string name, SceneObject parent, float radius)
    {
        var mesh = new MeshBuilder();
        mesh.Ball(radius, new Marks(1));
        return Upright.Shape(name, parent, mesh.ToMesh(name), MaterialKind.BallQuad);
    }

    static SceneObject Ring(string name, SceneObject parent, float radius, float height)
    {
        const int sides = 20;
        var mesh = new MeshBuilder();
        for (int i = 0; i < sides; i++)
        {
            Vector3 At(int side, float r)
            {
                var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
                return new Vector3(cos * r, sin * r, -height);
            }
            mesh.Quad(At(i, radius - 0.05f), At(i, radius), At(i + 1, radius), At(i + 1, radius - 0.05f), new Marks(1, Glow: 1));
        }
        return Upright.Shape(name, parent, mesh.ToMesh(name), MaterialKind.Portal);
    }

    /// <summary>Two swept feathers on either side.</summary>
    static SceneObject Wings(string name, SceneObject parent, float size)
    {
        var mesh = new MeshBuilder();
        for (int side = -1; side <= 1; side += 2)
            for (int feather = 0; feather < 3; feather++)
            {
                float reach = (0.62f - 0.14f * feather) * size, back = 0.16f * feather;
                Vector3 a = new(side * 0.42f, 0.1f - back, 0.1f), b = new(side * 0.42f, -0.1f - back, 0.1f);
                Vector3 c = new(side * (0.42f + reach), -0.3f - back, 0.35f * size), d = new(side * (0.42f + reach * 0.7f), 0.02f - back, 0.3f * size);
                if (side > 0) mesh.Quad(a, b, c, d, new Marks(1, Glow: 1));
                else mesh.Quad(b, a, d, c, new Marks(1, Glow: 1));
            }
        return Upright.Shape(name, parent, mesh.ToMesh(name), MaterialKind.Portal);
    }

    static ParticleSystem Burst(SceneObject node, int pieces, float speed) => node.AddComponent<ParticleSystem>(p =>
    {
        p.Material = Refer.Material("Materials/Particle");
        (p.Burst, p.SpeedLow, p.SpeedHigh, p.LifeLow, p.LifeHigh) = (pieces, speed / 2, speed, 0.3f, 0.6f);
        (p.SizeLow, p.SizeHigh, p.Radius) = (0.05f, 0.1f, 0.4f);
    });
}
