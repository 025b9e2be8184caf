/*
 * Draws one tree-like prop for each cell: firs, palms, bare trees, canes and sweets. Draw picks
 * the method by the look's crown, and only the fir takes measures from the look. The methods build
 * from the ground up and fit their tops to room.High. Where a stem bends, each bar starts at the
 * end of the one before, and the last point carries what comes on top.
 */
namespace Fivelane.Content;

/// <summary>Trees, canes and sweets on sticks.</summary>
sealed class TreeShape : PropShape
{
    enum Crown { Fir, Palm, Bare, Cane, Sweet, Cards }

    public override void Draw(Sketch sketch, Look look)
    {
        var (mesh, room) = (sketch.Mesh, sketch.Room);
        switch (look.Choice<Crown>("crown"))
        {
            case Crown.Fir: Fir(mesh, room, look.Count("sides", 6), look.Number("wide", 0.46f)); break;
            // The same storeys with four sides and a fixed width; the look's sides and wide are
            // not read here.
            case Crown.Cards: Fir(mesh, room, 4, 0.46f, turn: 0.5f); break;
            case Crown.Palm: Palm(mesh, room); break;
            case Crown.Bare: Bare(mesh, room); break;
            case Crown.Cane: Cane(mesh, room); break;
            case Crown.Sweet: Sweet(mesh, room); break;
        }
    }

    static void Fir(MeshBuilder mesh, Room room, int sides, float wide, float turn = 0)
    {
        // A room of size 2 from 0 has a trunk of 0.2 and four storeys of 0.45, starting at 0.2,
        // 0.65, 1.1 and 1.55. Each cone is 1.5 storeys tall, so it reaches into the next one; the
        // top one would end at 2.225 and is cut to 2.
        int storeys = room.Size > 1.5f ? 4 : 2;
        float trunk = room.Size * 0.1f, storey = (room.Size - trunk) / storeys;
        mesh.Column(sides, 0.14f, room.Low).Up(0.12f, trunk + 0.05f, Surface.Foot);
        for (int i = 0; i < storeys; i++)
        {
            float low = room.Low + trunk + i * storey, half = room.Fit(wide * (1 - 0.6f * i / storeys), low);
            // The underside starts 0.03 above the hem, so it is slightly hollow.
            mesh.Column(sides, half * 0.4f, low + 0.03f, turn: turn + 0.5f * (i % 2)).Up(half, low, Surface.Hem)
                .Up(half * 0.9f, low + 0.07f, Surface.Edge).Tip(MathF.Min(room.High, low + storey * 1.5f), Surface.Point);
        }
    }

    static void Palm(MeshBuilder mesh, Room room)
    {
        Vector3 at = new(0.1f, 0, room.Low);
        for (int i = 1; i <= 5; i++)
        {
            // The sine bends the trunk from x 0.1 to about 0 at the third bar and back to 0.04 at
            // the fifth, which ends at 0.85 of the room. Leaves, nuts and tip all hang on that
            // last point.
            var next = new Vector3(0.1f - 0.1f * MathF.Sin(i * 0.5f), 0, room.At(i * 0.17f));
            mesh.Bar(at, next, 0.12f - 0.008f * i, 6, Surface.Body, 0.15f - 0.01f * i, Surface.Edge);
            at = next;
        }
        for (int i = 0; i < 6; i++)
            mesh.Put(Solids.Turned(0, 0, 60 * i + 30) * Solids.At(at), m =>
            {
                m.Put(Solids.Turned(0, -28, 0),
                    f => f.Plate([new(0.02f, -0.05f), new(0.34f, -0.15f), new(0.34f, 0.15f), new(0.02f, 0.05f)], 0.02f, 0.08f, Surface.Body,
                    Surface.Edge, Surface.Lid, 0.2f));
                // The inner half of the leaf rises by 28 degrees and ends near x 0.3 and z 0.16;
                // the drooping half starts there, so the two angles and this offset belong
                // together.
                m.Put(Solids.Turned(0, 55, 0) * Solids.At(0.28f, 0, 0.19f),
                    f => f.Slate([new(0, -0.15f), new(0.42f, 0), new(0, 0.15f)], 0.06f, 0.24f));
            });
        foreach (var nut in (ReadOnlySpan<Vector2>)[new(-0.13f, -0.12f), new(0.12f, -0.14f), new(0, 0.14f)])
            mesh.Boulder(new(at.X + nut.X, nut.Y, at.Z - 0.1f), 0.12f, 5);
        mesh.Column(5, 0.1f, at.Z, new(at.X, 0)).Tip(room.High, Surface.Edge);
    }

    static void Bare(MeshBuilder mesh, Room room)
    {
        mesh.Turned(".44@0,.4@.03!,.22@.1,.18@.4,.16@.62", 6, room);
        // Each branch starts at 15% of its x and y, which is inside the trunk, and below the
        // trunk's end at 0.62.
        foreach (var (from, x, y, to) in (ReadOnlySpan<(float, float, float, float)>)
        [
            (0.58f, 0.12f, 0.08f, 1),
            (0.56f, -0.42f, -0.1f, 0.9f),
            (0.4f, 0.46f, -0.12f, 0.68f),
            (0.34f, -0.44f, 0.14f, 0.54f),
            (0.55f, 0.36f, 0.16f, 0.92f)
        ])
            mesh.Bar(new(x * 0.15f, y * 0.15f, room.At(from)), new(x, y, room.At(to)), 0.1f, 4, Surface.Body, 0.015f, Surface.Edge);
        // At this height the trunk is about 0.2 wide to each side, so the face sits on its bark.
        mesh.Front(new(0, -0.2f, room.At(0.26f)), m => m.Face(Face.Pumpkin, 0.24f));
    }

    static void Cane(MeshBuilder mesh, Room room)
    {
        const float thick = 0.09f, bend = 0.2f;
        // Leaves room above for the bend and the thickness of the bar, so the hook stays below
        // room.High.
        float top = room.High - bend - thick;
        mesh.Column(6, 0.34f, room.Low).Up(0.32f, room.Low + 0.08f, Surface.Edge).Up(0.1f, room.Low + 0.2f, Surface.Lid);
        mesh.Striped(new(bend, 0, room.Low), new(bend, 0, top), thick, Math.Max(2, (int)(room.Size / 0.25f)));
        var at = new Vector3(bend, 0, top);
        for (int i = 1; i <= 5; i++)
        {
            // Five pieces of 36 degrees lead from x 0.2 over the top to -0.2. Their colours
            // alternate, and the short end below goes on with the next one.
            var (sin, cos) = MathF.SinCos(MathF.PI * i / 5);
            var next = new Vector3(cos * bend, 0, top + sin * bend);
            mesh.Bar(at, next, thick, 6, i % 2 == 0 ? Surface.Body : Surface.Edge);
            at = next;
        }
        mesh.Bar(at, at - new Vector3(0, 0, 0.12f), thick, 6, Surface.Body, end: Surface.Edge);
    }

    static void Sweet(MeshBuilder mesh, Room room)
    {
        const float radius = 0.33f;
        mesh.Column(6, 0.3f, room.Low).Up(0.28f, room.Low + 0.06f, Surface.Edge).Lid(Surface.Lid);
        mesh.Column(4, 0.05f, room.Low, turn: 0).Up(0.05f, room.High - radius, Surface.Edge);
        // Dividing by the wheel's own radius makes the disc 0.33 whatever that is, and its upper
        // rim touches room.High.
        mesh.Put(Matrix4x4.CreateScale(radius / Wheels.Radius) * Solids.At(0, 0, room.High - radius), m => m.Disc(8, 0.16f));
    }
}
