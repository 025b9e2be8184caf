/*
 * Builds three roles whose rolling, leaping and bursting are played by clips on nodes inside the
 * body. RoleBody.Make runs each callback once for each of its three bodies, with a fineness of 5,
 * 8 and 13, so all that a callback hangs on the body exists three times; what is added to the
 * returned role exists once. Clips find their nodes by path below the node that has Acts, so the
 * names in the tracks and those of the nodes made afterwards must change together.
 */
namespace Fivelane.Content;

/// <summary>Roles that the game doesn't roll: their clips do, and keep their face in sight.</summary>
public sealed class PosedRoles : IModelSet
{
    public IEnumerable<Model> Models =>
    [
        new("Ball/MechanicsBall", Machine),
        new("Ball/SoundBall", Speaker),
        new("Ball/FloatBall", Planet),
    ];

    /// <summary>Eight panels around a glowing heart, which opens when it leaps.</summary>
    static SceneObject Machine() => RoleBody.Make("MechanicsBall", static (body, fineness) =>
    {
        // Lengths in seconds. Each goes to the clip and to its tracks, so that they end together.
        const float roll = 1, burst = 0.5f, leap = 1, jump = 0.5f, show = 5;
        // The first clip holds AngleZ at 0 because others turn it and could leave it at another
        // angle. In the last clip the ball rests at 180 degrees from 1.67 to 3.33 seconds, and the
        // panels stand open from 2 to 3, within that rest.
        var figure = body.Node("Stagepiece", new Vector3(RoleBody.FacesRun, 0, 0)).Node("level_32_jixieqiu").Acts(
            new("MechanicsBall01", roll, [Moves.Even("ball", ClipChannel.AngleX, 0, 360, roll), Moves.Still("ball", ClipChannel.AngleZ, 0), .. Open(roll, 0)]),
            new("MechanicsBall02", burst, [Moves.Through("ball", ClipChannel.AngleZ, burst, 0, 200), .. Open(burst, 0, 2.4f), .. Moves.Sizes("ball/heart", burst, 1, 0)]),
            new("MechanicsBall03", leap, [Moves.Even("ball", ClipChannel.AngleX, 0, 360, leap), Moves.Through("ball", ClipChannel.AngleZ, leap, 0, 360), .. Open(leap, 0, 0.22f, 0.22f, 0)]),
            new("MechanicsBall04", jump, [Moves.Even("ball", ClipChannel.AngleX, 0, 360, jump), .. Open(jump, 0, 0.1f, 0)]),
            new("MechanicsBall05", show, [Moves.Still("ball", ClipChannel.AngleX, 55), Moves.Through("ball", ClipChannel.AngleZ, show, 0, 180, 180, 360), .. Open(show, 0, 0, 0.13f, 0.13f, 0, 0)]));
        var ball = figure.Node("ball");
        // The heart's radius of 0.36 stays inside the panels' inner skin at 0.43. It gets half the
        // fineness: 2, 4 and 6.
        ball.Wear("heart", m => m.Bead(Vector3.Zero, new(0.36f), Dye.Gold with { High = new Marks(1, Glow: 0.35f) }, fineness / 2));
        for (int part = 0; part < MeshBuilder.BallParts; part++)
        {
            var mesh = new MeshBuilder();
            mesh.BallPart(part, RoleBody.Radius, new Marks(1), fineness);
            // Marks where the inner skin begins, so that the move below leaves the outer one
            // alone. It has to be read between the two calls.
            int inside = mesh.Count;
            // The exclusive or flips three bits, so part 0 takes 7 and part 5 takes 2. Scaling by
            // -1 brings that part back to this panel's place, now facing the heart.
            mesh.BallPart(part ^ 7, RoleBody.Radius * 0.86f, new Marks(0.5f), fineness / 2); // the opposite part, turned inside out through the middle
            mesh.Move(inside, Matrix4x4.CreateScale(-1));
            Upright.Shape("panel" + part, ball, mesh.ToUprightMesh("panel"), "Roles/Machine");
        }
        body.Wake("tx_weiqi 01", 0xffd45a, SpriteCell.Dot, 0.06f);

        // How far the panels stand off, at equal distances of time.
        static IEnumerable<ClipTrack> Open(float seconds, params float[] gaps)
        {
            for (int part = 0; part < MeshBuilder.BallParts; part++)
            {
                // Divided by the length of a diagonal with sides of 1, so that a gap is the real
                // distance: 0.22 becomes about 0.127 on each axis. Y and Z change places below
                // because the mesh is built with z up and nodes have y up.
                var way = MeshBuilder.PartDirection(part) / MathF.Sqrt(3);
                yield return Out(ClipChannel.X, way.X);
                yield return Out(ClipChannel.Y, way.Z);
                yield return Out(ClipChannel.Z, way.Y);

                // A single gap gives a single key at time 0, which is how the rolling clip keeps
                // the panels shut.
                ClipTrack Out(ClipChannel channel, float share) => Moves.Through("ball/panel" + part, channel, seconds, Array.ConvertAll(gaps, g => g * share));
            }
        }
    });

    /// <summary>A loudspeaker with cups on its ears. It beats in time, and its shield is a wave of sound.</summary>
    static SceneObject Speaker()
    {
        // The game gives the double this size and these angles.
        const float scale = 0.75f;
        var role = RoleBody.Make("SoundBall", static (body, fineness) =>
        {
            // A roll is two beats: the five sizes of the first clip peak at 0.25 and 0.75 seconds.
            // The last clip is twice as long and has nine sizes, so it keeps the same rhythm.
            const float beat = 0.5f, roll = 2 * beat, death = 0.4f, leap = 0.9f, jump = 0.5f;
            const string head = "jueseqiu37010", ball = head + "/jueseqiu3702";
            // The opposite scale undoes the body's 0.75 for the figure. The head is what turns and
            // the ball below it is what beats, so the cups turn along but don't pulse. The second
            // clip sizes the head itself, and everything on it shrinks away.
            var figure = body.Node("level_37_juseqiu", scale: 1 / scale).Acts(
                new("SoundBall01", roll, [Moves.Still(head, ClipChannel.AngleX, 0), Moves.Through(head, ClipChannel.AngleZ, roll, -7, 7, -7), .. Moves.Sizes(ball, roll, 1, 1.09f, 1, 1.09f, 1)]),
                new("SoundBall02", death, Moves.Sizes(head, death, 1, 1.3f, 0)),
                new("SoundBall03", leap, [Moves.Still(head, ClipChannel.AngleX, 0), Moves.Through(head, ClipChannel.AngleZ, leap, 0, 360), .. Moves.Sizes(ball, leap, 1, 1.15f, 1)]),
                new("SoundBall04", jump, [Moves.Through(head, ClipChannel.AngleX, jump, 0, -360), .. Moves.Sizes(ball, jump, 1, 1.12f, 1)]),
                new("SoundBall05", roll * 2, [Moves.Still(head, ClipChannel.AngleX, 40), Moves.Through(head, ClipChannel.AngleZ, roll * 2, 0, 9, 0, -9, 0), .. Moves.Sizes(ball, roll * 2, 1, 1.07f, 1, 1.07f, 1, 1.07f, 1, 1.07f, 1)]));
            // The clips leave AngleY alone, so this half turn stays.
            var pose = figure.Node(head, new Vector3(0, 180, 0));
            pose.Ball("jueseqiu3702", "Speaker", fineness, 0.46f);
            pose.Wear("cups", static m =>
            {
                // The cups start at 0.36, inside the ball's radius of 0.46, so no gap shows
                // between them.
                for (int side = -1; side <= 1; side += 2)
                    m.Put(Solids.Turned(0, 90 * side, 0), c => c.Column(12, 0.26f, 0.36f).Up(0.26f, 0.46f, Dye.Ink).Up(0.2f, 0.52f, Dye.Purple).To(0.12f, Dye.Ink).Lid(Dye.Gold));
                // A band over the top from ear to ear.
                const int pieces = 12;
                for (int i = 0; i < pieces; i++)
                {
                    // A point on a half circle from ear to ear, 15 degrees for each piece, with z
                    // up.
                    Vector3 At(int piece, float radius, float y) => new(radius * MathF.Cos(MathF.PI * piece / pieces), y, radius * MathF.Sin(MathF.PI * piece / pieces));
                    m.Cell = Dye.Ink.Cell;
                    m.Quad(At(i, 0.54f, -0.07f), At(i, 0.54f, 0.07f), At(i + 1, 0.54f, 0.07f), At(i + 1, 0.54f, -0.07f), new Marks(1));
                    // The side that looks to the player. The inside and the far side of the band
                    // have no faces.
                    m.Quad(At(i + 1, 0.49f, -0.07f), At(i, 0.49f, -0.07f), At(i, 0.54f, -0.07f), At(i + 1, 0.54f, -0.07f), new Marks(0.8f));
                }
            });

            const float grow = 0.5f;
            // The sizes meet where one clip can follow another: the first ends at 1, where the
            // idle and the dead one begin.
            var wave = pose.Node("hudun").Node("dun_1").Acts(
                new("hudun_in", grow, Moves.Sizes("shell", grow, 0.2f, 1.15f, 1)),
                new("hudun_out", grow * 2, Moves.Sizes("shell", grow * 2, 0.2f, 1, 0)),
                new("hudun_idle", roll, Moves.Sizes("shell", roll, 1, 1.07f, 1, 1.07f, 1)),
                new("hudun_dead", grow, Moves.Sizes("shell", grow, 1, 1.7f, 0)));
            // Without a size of zero the shell would be seen before a clip has played.
            BallEffects.Shell("shell", wave, fineness: fineness).Transform.LocalScale = Vector3.Zero;

            // These hang on the body and not on the figure, so its scale applies: 0.62 becomes
            // 0.465.
            for (int side = -1; side <= 1; side += 2)
                body.Wake(side < 0 ? "L" : "R", 0xf856a5, SpriteCell.Ring, 0.14f).Transform.LocalPosition = new Vector3(side * -0.62f, 0, 0);
        }, angles: new Vector3(40, 180, 0), scale: scale);
        // Called on the role, so these sounds exist once and not in each body.
        role.SaysItsLuck();
        return role;
    }

    /// <summary>A world of its own with a ring, which hovers rather than rolls.</summary>
    static SceneObject Planet()
    {
        var role = RoleBody.Make("FloatBall", static (body, fineness) =>
        {
            const float day = 3, float1 = 0.8f, jump = 0.5f, leap = 0.9f, show = 4;
            const string globe = "pose/shengjiaqiu08", ring = "pose/ring";
            // The ring's resting angle is 18: the second clip turns it from 18 to 378, a full turn
            // that ends where it began. The first clip sets the pose upright again after the last
            // one has tilted it by 30, and its sizes of 1 and 1 hold the ring's scale.
            var figure = body.Node("role", new Vector3(RoleBody.FacesRun, 0, 0)).Node("level40_shengjiachong").Acts(
                new("FloatBall01", day, [Upright(0), Moves.Even(globe, ClipChannel.AngleY, 0, 360, day), Moves.Through(ring, ClipChannel.AngleZ, day, 18, 26, 18), .. Moves.Sizes(ring, day, 1, 1)]),
                new("FloatBall02", float1, [Moves.Even(globe, ClipChannel.AngleY, 0, 360, float1), Moves.Even(ring, ClipChannel.AngleZ, 18, 378, float1), .. Moves.Sizes(ring, float1, 1, 1.35f, 1)]),
                new("FloatBall03", jump, [Moves.Through(ring, ClipChannel.AngleX, jump, 0, 180), .. Moves.Sizes(ring, jump, 1, 1.15f, 1)]),
                new("FloatBall06", leap, [Moves.Through(ring, ClipChannel.AngleX, leap, 0, 360), Moves.Through("pose", ClipChannel.AngleY, leap, 0, 360), .. Moves.Sizes(ring, leap, 1, 1.35f, 1.35f, 1)]),
                new("FloatBall07", show, [Upright(30), Moves.Even(globe, ClipChannel.AngleY, 0, 360, show), Moves.Through(ring, ClipChannel.AngleZ, show, 18, 30, 18), .. Moves.Sizes(ring, show, 1, 1.06f, 1)]));
            // Tilts and turns globe and ring together, while each also has its own movement below
            // it.
            var pose = figure.Node("pose");
            pose.Ball("shengjiaqiu08", "Planet", fineness, 0.39f);
            pose.Wear("ring", m => m.Put(Solids.Turned(16, 0, 0), r =>
            {
                // Gives 20, 32 or 52 sides. The outline runs out to 0.66 and back to its first
                // point, which closes the ring without lids and leaves 0.11 between it and the
                // globe.
                int sides = fineness * 4;
                r.Column(sides, 0.5f, -0.03f).Up(0.64f, -0.02f, Dye.Brass).Up(0.66f, 0, Dye.Gold).Up(0.64f, 0.02f, Dye.Gold).Up(0.5f, 0.03f, Dye.Gold).Up(0.5f, -0.03f, Dye.Brass);
            })).Transform.LocalAngles = new Vector3(0, 0, 18);
            body.Wake("lv40_smoke_04", 0xbffff4);
            body.Swirl("lv40_glow_05", 0xffe27a, SpriteCell.Spark, 0.7f);
            body.Swirl("lv40_glow_14", 0x6f6f92, SpriteCell.SoftDisc, 0.7f);
            body.SaysItsLuck("xing_Sound", "Fail_Sound");

            static ClipTrack Upright(float angle) => Moves.Still("pose", ClipChannel.AngleX, angle);
        });
        role.Burst("lv40_glow_02_1", 0x35dcc8, pieces: 34);
        return role;
    }
}
