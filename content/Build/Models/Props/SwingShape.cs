/*
 * Draws props that strike by turning about a joint, once for all the cells they cover. Draw finds
 * from the spots how far and to which side the prop reaches, then picks the form. Hammer, mace and
 * saw are drawn along +x and go through Lying, which mirrors them and sets the sketch's pivot. The
 * pendulum's bob is a mesh of its own, added as a joint, while its post stays in the sketch's
 * mesh.
 */
namespace Fivelane.Content;

/// <summary>What strikes about a joint: hammers, maces, saws, pendulums, levers, fans. It lies across the cells that it hits.</summary>
sealed class SwingShape : PropShape
{
    enum Form { Hammer, Mace, Saw, Lever, Pendulum, Fan, Cudgel }

    /// <summary>
    /// Height of the arm above the ground for what Lying places and for the lever. The hammer's
    /// head goes 0.41 below it, so a smaller value would push the head into the ground.
    /// </summary>
    const float Axis = 0.42f;

    public override bool IsWhole(Look look) => true;

    public override void Draw(Sketch sketch, Look look)
    {
        var mesh = sketch.Mesh;
        int reach = 0;
        // Keeps the sign of the furthest cell: rights of 0, -1 and -2 give -2. Of two equally far
        // cells the first wins.
        foreach (var spot in sketch.Spots) if (Math.Abs(spot.Right) > Math.Abs(reach)) reach = spot.Right;
        // Without a reach the side comes from the movement, and 0 counts as right. It must not
        // become 0, since Lying scales by it and would flatten the mesh.
        int side = reach != 0 ? Math.Sign(reach) : sketch.Side.X < 0 ? -1 : 1;
        switch (look.Choice<Form>("form"))
        {
            // Lengths count from the pivot at 0.44 on the other side. With a reach of 1 the head
            // is 1.5 along the arm, at 1.06 from the middle of the prop's cell.
            case Form.Hammer: Lying(sketch, side, m => Hammer(m, 0.5f + Math.Abs(reach))); break;
            case Form.Mace: Lying(sketch, side, m => Mace(m, 0.5f + Math.Abs(reach))); break;
            case Form.Saw: Lying(sketch, side, m => Saw(m, 0.95f + Math.Abs(reach))); break;
            case Form.Lever: Lever(mesh); break;
            case Form.Fan: Fan(sketch, side); break;
            case Form.Cudgel:
                sketch.Pivot = new(0, 0, 0.02f);
                mesh.Turned(".16@0,.2@.08!,.1@.14,.12@.5,.26@.95,.27@1.1!,.25@1.2,.24@1.45!,.12@1.56!", 6, new Room(Reach.Roll));
                break;
            case Form.Pendulum:
                mesh.Turned(".42@0,.42@.05!,.2@.1,.15@.86,.24@.9!,.24@.96!,0@1", 4, new Room(Reach.All));
                // The bob rests 1.72 below the joint, at a height of 0.53. Speed 0 means that it
                // doesn't spin; it swings in from 110 degrees instead.
                sketch.Joints.Add(new(Sketch.Draw(m => Bob(m, side)), new(0, -0.12f, 2.25f), ClipChannel.AngleZ, Speed: 0, From: side * -110));
                break;
        }
    }

    /// <summary>Draws along +x from the outer border of the prop's own cell, then turns it to the side it falls to.</summary>
    static void Lying(Sketch sketch, int side, Action<MeshBuilder> draw)
    {
        sketch.Pivot = new(side * -0.44f, 0, Axis);
        // The mirroring comes before the move, because the pivot already has its side: for side -1
        // it lies at +0.44, and scaling it afterwards would bring it back to -0.44.
        sketch.Mesh.Put(Matrix4x4.CreateScale(side, 1, 1) * Solids.At(sketch.Pivot), draw);
    }

    static void Hammer(MeshBuilder mesh, float head)
    {
        mesh.Bar(new(-0.04f, 0, 0), new(head - 0.1f, 0, 0), 0.1f, 6, Surface.Body, 0.13f);
        mesh.Bar(new(0.22f, 0, 0), new(0.34f, 0, 0), 0.15f, 6, Surface.Edge);
        // The head starts at width 0, which closes its underside.
        mesh.Column(8, 0, -0.41f, new(head, 0)).To(0.36f, Surface.Below).Up(0.42f, -0.33f, Surface.Edge)
            .Up(0.42f, 0.38f, Surface.Body).Up(0.36f, 0.48f, Surface.Edge).Lid(Surface.Lid);
    }

    static void Mace(MeshBuilder mesh, float head)
    {
        mesh.Bar(new(-0.04f, 0, 0), new(head, 0, 0), 0.07f, 6, Surface.Edge, 0.09f);
        mesh.Put(Solids.At(head, 0, 0.02f), m =>
        {
            m.Boulder(default, 0.33f, 6);
            // The first ring of four spikes lies level, the second is turned upright. They begin
            // inside the boulder, at 0.26 of its 0.33, and the lowest ends at height 0, as 0.42 +
            // 0.02 - 0.44.
            foreach (float tilt in (ReadOnlySpan<float>)[0, 90])
                m.Put(Solids.Turned(tilt, 0, 0), s => s.Around(4, a => a.Bar(new(0.26f, 0, 0), new(0.44f, 0, 0), 0.09f, 4, Surface.Edge, 0.01f)));
        });
    }

    static void Saw(MeshBuilder mesh, float tip)
    {
        mesh.Box(new(-0.02f, -0.2f, -0.34f), new(0.5f, 0.2f, 0.24f), Surface.Body, Surface.Edge);
        mesh.Bar(new(0.02f, 0, 0.24f), new(0.42f, 0, 0.42f), 0.05f, 4, Surface.Edge);
        mesh.Box(new(0.5f, -0.05f, -0.2f), new(tip - 0.1f, 0.05f, 0.14f), Surface.Body, Surface.Lid);
        // Longer blades get more teeth, not wider ones: a tip at 0.95 gives 3 above and 3 below,
        // one at 1.95 gives 10 and 10. Their feet sink 0.01 into the blade.
        for (float x = 0.56f; x < tip - 0.1f; x += 0.13f)
        {
            mesh.Column(4, 0.06f, 0.13f, new(x, 0)).Tip(0.26f, Surface.Edge);
            mesh.Put(Solids.Turned(180, 0, 0) * Solids.At(x, 0, -0.19f), m => m.Column(4, 0.06f, 0).Tip(0.12f, Surface.Edge));
        }
        mesh.Bar(new(tip - 0.12f, 0, -0.03f), new(tip, 0, -0.03f), 0.17f, 6, Surface.Edge, 0.08f);
    }

    /// <summary>Over three cells; the game lays it across the path or along it.</summary>
    static void Lever(MeshBuilder mesh)
    {
        mesh.Turned(".3@0,.34@.1!,.24@.16,.24@.8,.2@.92!", 8, new Room(Reach.Roll));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Bar(new(side * 0.2f, 0, Axis), new(side * 1.1f, 0, Axis), 0.13f, 6, Surface.Body, 0.16f);
            mesh.Bar(new(side * 1.04f, 0, Axis), new(side * 1.44f, 0, Axis), 0.3f, 6, Surface.Edge, 0.22f);
        }
    }

    /// <summary>Half a disc over two cells, folded up at first.</summary>
    static void Fan(Sketch sketch, int side)
    {
        const int ribs = 9;
        const float radius = 0.94f;
        // The hub is on the border between the two cells, so a radius of 0.94 reaches from -0.44
        // to 1.44 on side 1.
        sketch.Pivot = new(side * 0.5f, 0, 0);
        sketch.Mesh.Front(new(side * 0.5f, 0.06f, 0), m =>
        {
            for (int i = 0; i < ribs; i++)
            {
                // Nine ribs of 20 degrees each. Odd ones are set 0.05 back, which makes the
                // pleats, and the dot in the middle covers their inner ends.
                float from = MathF.PI * i / ribs, to = MathF.PI * (i + 1) / ribs, fold = i % 2 * 0.05f;
                Vector2 a = new(MathF.Cos(from), MathF.Sin(from)), b = new(MathF.Cos(to), MathF.Sin(to));
                m.Plate([a * 0.12f, a * radius, b * radius, b * 0.12f], fold, fold + 0.1f, Surface.Body, Surface.Edge, i % 2 == 0 ? Surface.Lid
                    : Surface.Body, 0.16f);
            }
            m.Dot(default, 0.16f, Surface.Edge, 8, 0.17f);
        });
    }

    /// <summary>Hangs from the origin to the middle of the next cell.</summary>
    static void Bob(MeshBuilder mesh, int side)
    {
        var end = new Vector3(side * 0.98f, 0, -1.72f);
        mesh.Bar(default, end, 0.05f, 4, Surface.Edge);
        mesh.Boulder(end, 0.34f, 8);
    }
}
