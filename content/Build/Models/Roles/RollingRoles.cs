namespace Fivelane.Content;

/// <summary>Roles that roll like the plain ball.</summary>
public sealed class RollingRoles : IModelSet
{
    public IEnumerable<Model> Models =>
    [
        new("Ball/BasketballBall", static () => Sport("Basketball")),
        new("Ball/FootBall", static () => Sport("Football")),
        new("Ball/EyeBall", Eye),
        new("Ball/SnowBall", Snow),
        new("Ball/NanguaBall", Pumpkin),
        new("Ball/ClownBall", Clown),
        new("Ball/MummyBall", Mummy),
    ];

    static SceneObject Sport(string skin) => RoleBody.Make(skin, (body, fineness) => body.Ball("ball", skin, fineness));

    static SceneObject Eye()
    {
        var role = RoleBody.Make("EyeBall", static (body, fineness) =>
        {
            body.Node("level_29_yanjing", Upright.Angles).Ball("ball", "Eye", fineness);

            // Hidden within the other until it looks around alone.
            const float seconds = 5;
            var looks = new Clip("EyeBall", seconds,
            [
                .. Moves.Sizes("ball", seconds, 1, 1),
                Moves.Through("ball", ClipChannel.AngleY, seconds, 0, 0, 30, 30, -34, -34, -8, 0, 0),
                Moves.Through("ball", ClipChannel.AngleX, seconds, 0, 0, 8, 8, -10, -10, 24, 0, 0),
            ]);
            body.Node("level_29_yanjing_ani", Upright.Angles).Acts(looks).Ball("ball", "Eye", fineness).Transform.LocalScale = new Vector3(0.9f);
        });
        var trail = role.Node("Trail");
        trail.AddComponent<WorldTrail>(t => (t.Material, t.Cell, t.Color, t.Width, t.Lift) = (Refer.Material("Materials/Particle"), (int)SpriteCell.Streak, Skin.Ink(0x35e0c6).WithAlpha(0.5f), 0.2f, 0.05f));
        role.Burst("dead", 0xf3f6ff, pieces: 30);
        return role;
    }

    static SceneObject Snow()
    {
        const float scale = 0.75f;
        var role = RoleBody.Make("SnowBall", static (body, fineness) =>
        {
            const float seconds = 3;
            var dance = new Clip("Snowball", seconds,
            [
                Moves.Through("ball", ClipChannel.AngleZ, seconds, 0, 20, -20, 0), Moves.Through("ball", ClipChannel.Y, seconds, 0, 0.06f, 0, 0.06f, 0), .. Moves.Squash("ball", seconds, 0.95f, 1.04f, 0.95f, 1.04f, 0.95f),
            ]);
            // Shown off, it is turned half over; this turns it back.
            body.Node("level_33_xueqiu", new Vector3(35, 0, 180), 1 / scale).Acts(dance).Ball("ball", "Snow", fineness);
        }, scale: scale);
        role.Burst("Tx_Dead", 0xffffff, pieces: 40, shape: SpriteCell.Dot, size: 0.08f);
        return role;
    }

    static SceneObject Pumpkin()
    {
        var role = RoleBody.Make("NanguaBall", static (body, fineness) =>
        {
            const float show = 0.9f, stand = 2.4f, death = 0.35f;
            var fruit = body.Node("level_52_juesegua01").Acts(
                new("NanguaBall_Show", show, [Moves.Through("fruit", ClipChannel.AngleY, show, -180, 0), .. Moves.Squash("fruit", show, 0.6f, 1.1f, 0.94f, 1)]),
                new("NanguaBall_Stand", stand, [Moves.Through("fruit", ClipChannel.AngleZ, stand, 0, 7, -7, 0), .. Moves.Squash("fruit", stand, 1, 0.96f, 1, 0.96f, 1)]),
                // Its stem is off for the rest of the run.
                new("NanguaBall_Death", death, [.. Moves.Squash("fruit", death, 0.7f, 1.15f, 1), .. Moves.Sizes("fruit/stem", death, 1, 0)])).Node("fruit");
            fruit.Ball("ball", "Pumpkin", fineness).Transform.LocalScale = new Vector3(1.02f, 0.93f, 1.02f);
            fruit.Wear("stem", static m =>
            {
                m.Column(6, 0.13f, 0.42f).Up(0.07f, 0.5f, Dye.Leaf).Up(0.06f, 0.58f, Dye.Green).Lid(Dye.Green);
                m.Put(Solids.Turned(0, 35, 0) * Solids.At(0, 0, 0.57f), t => t.Column(6, 0.06f, 0).Up(0.05f, 0.1f, Dye.Green).Lid(Dye.Leaf));
            });
            body.Wake("tx_run", 0xffa23c);
            body.Burst("tx_hit", 0x4fc66a);
        });
        role.Burst("tx_dead", 0xff9f3f, pieces: 36, size: 0.13f);
        return role;
    }

    static SceneObject Clown()
    {
        const float scale = 0.75f;
        var role = RoleBody.Make("ClownBall", static (body, fineness) =>
        {
            const float jump = 0.5f, leap = 0.8f, show = 3.2f;
            // The game turns the body so that what looks along +z faces the player.
            var back = new Vector3(0, 180, 0);
            var whole = body.Node("level_42_kulouqiu", scale: 1 / scale).Acts(
                new("ClownBall_Jump", jump, Moves.Squash("back/head", jump, 0.75f, 1.2f, 0.9f, 1)),
                new("ClownBall_BigJump", leap, [Moves.Through("back/head", ClipChannel.AngleZ, leap, 0, 360), .. Moves.Squash("back/head", leap, 0.7f, 1.25f, 1)]),
                new("ClownBall_Show", show, [Moves.Through("back/head", ClipChannel.AngleZ, show, 0, 10, -10, 0), Moves.Through("back/head", ClipChannel.AngleY, show, 0, -18, 18, 0), .. Moves.Squash("back/head", show, 1, 0.95f, 1, 0.95f, 1)]));
            Head(whole.Node("back", back).Node("head"), "Clown", Dye.Blue, Dye.Red);
            var broken = body.Node("level_42_kulou02", scale: 1 / scale);
            Head(broken.Node("back", back).Node("head"), "BrokenClown", Dye.Steel, Dye.Steel);
            broken.SetActive(false);
            body.Swirl("kulou_start_success", 0xffe27a);
            body.Swirl("kulou_start_fail", 0x6f6f92, SpriteCell.SoftDisc);

            void Head(SceneObject head, string skin, Surface hair, Surface nose)
            {
                head.Ball("ball", skin, fineness);
                head.Wear("hair", m =>
                {
                    for (int side = -1; side <= 1; side += 2)
                        foreach (var (out1, up, size) in ((float, float, float)[])[(0.46f, 0.2f, 0.17f), (0.54f, -0.02f, 0.16f), (0.44f, -0.22f, 0.13f)])
                            m.Bead(new(side * out1, 0.06f, up), new(size), hair, fineness / 3 + 1);
                    m.Bead(new(0, -0.5f, 0.04f), new(0.1f), nose, fineness / 3 + 1);
                });
            }
        }, scale: scale);
        role.Burst("death", 0xa67bff, pieces: 34);
        role.SaysItsLuck();
        return role;
    }

    static SceneObject Mummy()
    {
        var role = RoleBody.Make("MummyBall", static (body, fineness) =>
        {
            const float alive = 2.6f, dead = 1.2f;
            var stage = body.Node("Stagepiece", Upright.Angles);
            stage.Node("RoleLife").Acts(new Clip("MummyBall02", alive, Moves.Through("ball", ClipChannel.AngleZ, alive, 0, 9, -9, 0), Moves.Through("ball", ClipChannel.AngleY, alive, 0, 16, 0, -16, 0))).Ball("ball", "Mummy", fineness);
            var tomb = stage.Node("RoleDie").Acts(new Clip("MummyBall01", dead, Moves.Through("ball", ClipChannel.AngleZ, dead, 0, 8, -8, 8, -8, 0)));
            tomb.Ball("ball", "DullMummy", fineness);
            Nodes.Sprite("RoleDieGuangzhao", tomb, "Particle", SpriteCell.Halo, new Vector2(0.75f), SpriteFacing.Eye, 0.35f, 0.2f, default, pull: -0.3f).GetComponent<WorldSprite>()!.Color = Skin.Ink(0x8e7bd8).WithAlpha(0.35f);
            stage.Wake("tx_run", 0xe9d5a6, SpriteCell.Dot, 0.07f);
            body.Burst("tx_hit", 0xe9d5a6, shape: SpriteCell.Streak, size: 0.12f);
            Cloth(body.Swirl("tx_start_success", 0x86ffe6), "tx_bengdai");
            Cloth(body.Swirl("tx_start_fail", 0x7d7791, SpriteCell.SoftDisc), "tx_bengdai_fail");
            // Shifts the cloth's picture until nothing of it is left.
            body.Node("AnimationCurveForOffset").AddComponent<AnimationCurveForBall>(c => c.mAnimationCurve = new Curve(new(0, 0), new(1, Bandage.Length)));
        });
        role.Burst("tx_dead", 0xe9d5a6, pieces: 36, shape: SpriteCell.Streak, size: 0.14f);
        return role;
    }

    /// <summary>A strip wound around the ball from top to bottom.</summary>
    static void Cloth(SceneObject parent, string name)
    {
        const int pieces = 56;
        const float turns = 4, half = 0.12f, radius = 0.535f;
        var mesh = new MeshBuilder();
        for (int i = 0; i < pieces; i++)
        {
            mesh.Cell = new(i * Bandage.Length / pieces, 0, (i + 1) * Bandage.Length / pieces, 1);
            mesh.Quad(At(i, -half), At(i + 1, -half), At(i + 1, half), At(i, half), new Marks(1));
        }
        Upright.Shape(name, parent, mesh.ToMesh("cloth"), "Roles/" + Bandage.Sheet);

        static Vector3 At(int piece, float across)
        {
            float share = piece / (float)pieces, down = 0.25f + share * (MathF.PI - 0.5f) - across / radius, around = share * turns * MathF.Tau;
            var (sin, cos) = MathF.SinCos(down);
            return new Vector3(sin * MathF.Cos(around), sin * MathF.Sin(around), cos) * radius;
        }
    }
}
