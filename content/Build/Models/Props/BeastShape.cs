/*
 * Draws the animal props into the sketch's mesh. Draw reads "form" from the look and passes on to
 * one method per form, along with the options which that form uses. Z is height and the beasts
 * face negative Y, where Front puts faces and signs. Flyer and Eye share Perch, which settles the
 * height of the middle, and Spread, which hangs wings at that height, so Perch has to come first.
 */
namespace Fivelane.Content;

/// <summary>Snakes of beads, spiders and beetles, whatever flies, and a wooden horse.</summary>
sealed class BeastShape : PropShape
{
    enum Form { Bead, Head, Wall, Cobra, Crawler, Flyer, Eye, Horse }

    enum Wings { None, Bee, Bat, Bird }

    public override void Draw(Sketch sketch, Look look)
    {
        // Slant is used when the look names no face. Cobra, Eye and Horse do not take this choice,
        // as each has a fixed face.
        var (mesh, room, face) = (sketch.Mesh, sketch.Room, look.Choice("face", Face.Slant));
        switch (look.Choice<Form>("form"))
        {
            case Form.Bead: Bead(mesh, 0, 0.8f); break;
            case Form.Head: Head(mesh, 0, 0.9f, face); break;
            case Form.Wall:
                for (int i = 0; i < 2; i++) Bead(mesh, i * 0.8f, 0.76f);
                Head(mesh, 1.6f, 0.9f, face);
                break;
            case Form.Cobra: Cobra(mesh, room); break;
            case Form.Crawler: Crawler(mesh, room, look.Count("legs", 8), look.Has("shell"), face); break;
            case Form.Flyer: Flyer(mesh, room, look.Choice<Wings>("wings"), look.Count("stripes", 0), look.Choice<Hat>("hat"), face); break;
            case Form.Eye: Eye(mesh, room, look.Choice<Wings>("wings")); break;
            case Form.Horse: // turned to where it rocks
                // The horse is drawn facing negative Y, so 90 degrees turn it towards positive X
                // and -90 towards negative X. A side of exactly 0 counts as positive.
                mesh.Put(Solids.Turned(0, 0, sketch.Side.X < 0 ? -90 : 90), m => Horse(m, room));
                break;
        }
    }

    /// <summary>
    /// The small lid rises 0.03 above the given height. In the wall, beads 0.76 tall are stacked
    /// every 0.8, so each ends at 0.79 and just clears the next.
    /// </summary>
    static void Bead(MeshBuilder mesh, float low, float tall)
    {
        const float half = 0.41f;
        mesh.Column(4, half - 0.04f, low).Up(half, low + 0.04f, Surface.Edge).Up(half, low + tall - 0.05f, Surface.Foot)
            .Up(half - 0.05f, low + tall, Surface.Edge).To(0.2f, Surface.Lid).Up(0.17f, low + tall + 0.03f, Surface.Edge).Lid(Surface.Lid);
    }

    static void Head(MeshBuilder mesh, float low, float tall, Face face)
    {
        const float half = 0.45f;
        mesh.Column(4, half - 0.04f, low).Up(half, low + 0.05f, Surface.Edge)
            .Up(half, low + tall - 0.05f, Surface.Foot).Up(half - 0.05f, low + tall, Surface.Edge).Lid(Surface.Lid);
        // Drawn 0.01 in front of the wall, since a face on the same plane would flicker.
        mesh.Front(new(0, -half - 0.01f, low + tall * 0.52f), m => m.Face(face, 0.42f));
        // A tongue, split by the notch in its lower edge. It lies 0.005 further forward than the
        // face, so it wins where they meet.
        mesh.Front(new(0, -half - 0.015f, low + 0.06f),
            m => m.Fill(Surface.Edge, new(-0.05f, 0), new(0, 0.05f), new(0.05f, 0), new(0.03f, 0.2f), new(-0.03f, 0.2f)));
    }

    /// <summary>Coiled at its foot, with a hood.</summary>
    static void Cobra(MeshBuilder mesh, Room room)
    {
        mesh.Column(8, 0.44f, 0).Up(0.46f, 0.2f, Surface.Foot).Up(0.4f, 0.27f, Surface.Edge).To(0.34f, Surface.Lid).Up(0.35f, 0.46f, Surface.Body)
            .Up(0.28f, 0.52f, Surface.Edge).Lid(Surface.Lid);
        // Starts below the top of the coil at 0.52, so no gap shows. Each bar then begins where
        // the last one ended, which is why the loop carries the point along.
        Vector3 at = new(0, 0.1f, 0.45f);
        foreach (var next in (ReadOnlySpan<Vector3>)[new(0.08f, 0.2f, 1), new(0, 0.12f, 1.55f), new(0, 0, 2)])
        {
            mesh.Bar(at, next, 0.19f, 6, Surface.Body, 0.16f);
            at = next;
        }
        Vector2[] hood =
        [
            new(-0.1f, -0.62f),
            new(0.1f, -0.62f),
            new(0.42f, -0.1f),
            new(0.36f, 0.26f),
            new(0, 0.4f),
            new(-0.36f, 0.26f),
            new(-0.42f, -0.1f)
        ];
        mesh.Front(new(0, 0.08f, 2.02f), m => m.Slate(hood, 0.14f, 0.18f), 10);
        // The face follows the top of the room, while neck and hood have fixed heights: with High
        // at 2.4 it sits at 2.0, next to the hood's 2.02.
        mesh.Front(new(0, -0.1f, room.High - 0.4f), m => m.Face(Face.Slant, 0.34f), 10);
        mesh.Bar(new(0, -0.1f, 1.95f), new(0, -0.3f, 1.85f), 0.03f, 3, Surface.Edge);
    }

    static void Crawler(MeshBuilder mesh, Room room, int legs, bool shell, Face face)
    {
        // On the ground the middle has to be 0.4, because the feet reach 0.4 below it; in the air
        // the room decides.
        float middle = room.Reach == Reach.Air ? room.At(0.4f) : 0.4f, wide = 0.22f;
        if (shell)
        {
            mesh.Column(8, 0.26f, middle - 0.24f).Up(0.38f, middle - 0.12f, Surface.Edge)
                .Up(0.34f, middle + 0.16f, Surface.Body).Up(0.18f, middle + 0.34f, Surface.Point).Lid(Surface.Lid);
            mesh.Box(new(-0.025f, -0.3f, middle), new(0.025f, 0.34f, middle + 0.37f), Surface.Edge, Surface.Edge);
        }
        else mesh.Boulder(new(0, 0.16f, middle + 0.12f), wide, 8);
        mesh.Boulder(new(0, -0.14f, middle), 0.16f, 6);
        mesh.Front(new(0, -0.3f, middle + 0.03f), m => m.Face(face, 0.2f), 20);
        for (int i = 0; i < legs; i++) // fan out to both sides
        {
            // Legs come in pairs, since i / 2 is a whole number. Eight legs give turns of -54,
            // -18, 18 and 54 degrees, six give -36, 0 and 36. An odd count leaves the last leg
            // without a partner.
            float turn = (i / 2 - (legs / 2 - 1) / 2f) * 36;
            // Even legs are mirrored across X, so one drawing serves both sides.
            mesh.Put(Matrix4x4.CreateScale(i % 2 == 0 ? -1 : 1, 1, 1), m => m.Put(Solids.Turned(0, 0, turn) * Solids.At(0, 0, middle), leg =>
            {
                leg.Bar(new(0.1f, 0, 0), new(0.34f, 0, 0.24f), 0.035f, 3, Surface.Body, 0.03f);
                leg.Bar(new(0.34f, 0, 0.24f), new(0.5f, 0, -0.4f), 0.035f, 3, Surface.Edge, 0.01f);
            }));
        }
        // A thread to hang from, drawn when the room starts above the ground.
        if (room.Low > 0) mesh.Bar(new(0, 0.1f, middle + 0.3f), new(0, 0.1f, middle + 2.4f), 0.015f, 3, Surface.Edge);
    }

    static void Flyer(MeshBuilder mesh, Room room, Wings wings, int stripes, Hat hat, Face face)
    {
        float middle = Perch(mesh, room);
        // Each step returns the column to go on from, so both branches below continue this one and
        // must close it with a lid or a tip.
        var body = mesh.Column(8, 0.05f, middle - 0.5f);
        if (stripes == 0)
            body.Up(0.3f, middle - 0.26f, Surface.Body).Up(0.33f, middle - 0.04f, Surface.Body).Up(0.33f, middle + 0.2f, Surface.Body)
                .Up(0.18f, middle + 0.42f, Surface.Point).Lid(Surface.Lid);
        else
        {
            for (int i = 0; i < stripes; i++)
            {
                // The sine swells the body in the middle. Three stripes give widths of about 0.26,
                // 0.34 and 0.26 at heights -0.34, -0.09 and 0.17 from the middle. Each stripe
                // needs 0.09 of height for its dark band, so above eight stripes the steps of 0.76
                // / stripes get too small.
                float wide = 0.34f * MathF.Sin(MathF.PI * (i + 1.2f) / (stripes + 1.4f)), height = middle - 0.34f + 0.76f * i / stripes;
                body = body.Up(wide, height, Surface.Body).Up(wide * 1.03f, height + 0.09f, Surface.Edge);
            }
            body.Tip(middle + 0.48f, Surface.Point);
        }
        mesh.Front(new(0, -0.33f, middle + 0.12f), m => m.Face(face, 0.3f), 10);
        // Ears are the one hat drawn here; any other choice leaves the head bare.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            if (hat == Hat.Ears) mesh.Bar(new(side * 0.16f, 0, middle + 0.34f), new(side * 0.25f, 0, middle + 0.62f), 0.09f, 4, Surface.Body, 0.01f);
        Spread(mesh, wings, middle);
    }

    static void Eye(MeshBuilder mesh, Room room, Wings wings)
    {
        bool low = room.Reach is Reach.Roll or Reach.None;
        // An eye on the ground has its middle at 0.46, which leaves 0.04 of air below its radius
        // of 0.42.
        float radius = 0.42f, middle = low ? 0.46f : Perch(mesh, room);
        mesh.Boulder(new(0, 0, middle), radius, 8);
        mesh.Front(new(0, -radius * 0.98f, middle + 0.04f), m => m.Face(Face.Cyclops, 0.4f), 12);
        Spread(mesh, wings, middle);
    }

    /// <summary>Where something that hits every ball sits on a post. Answers the height of its middle.</summary>
    static float Perch(MeshBuilder mesh, Room room)
    {
        // Without the reach of All nothing is drawn and the body floats at 0.45 of the room; with
        // it, the post is added to the mesh and the body sits higher.
        if (room.Reach != Reach.All) return room.At(0.45f);
        mesh.Turned(".38@0,.4@.03!,.2@.08,.13@.3,.18@.34!,.13@.38,.12@.6", 6, room);
        return room.At(0.78f);
    }

    static void Spread(MeshBuilder mesh, Wings wings, float middle)
    {
        // Outlines describe the wing on the positive X side and start 0.1 or 0.12 from the middle,
        // inside the body. The other wing is the same outline mirrored.
        Vector2[] outline = wings switch
        {
            Wings.Bee => [new(0.1f, 0), new(0.46f, 0.12f), new(0.52f, 0.36f), new(0.34f, 0.46f), new(0.12f, 0.2f)],
            Wings.Bat => [new(0.12f, -0.12f), new(0.34f, -0.06f), new(0.5f, -0.28f), new(0.56f, 0.34f), new(0.3f, 0.26f), new(0.12f, 0.12f)],
            Wings.Bird => [new(0.12f, -0.2f), new(0.36f, -0.34f), new(0.54f, 0.02f), new(0.5f, 0.3f), new(0.12f, 0.16f)],
            _ => [],
        };
        // No wings means an empty outline, which has no plate to draw.
        if (outline.Length == 0) return;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Put(Matrix4x4.CreateScale(side, 1, 1), m => m.Front(new(0, 0.1f, middle), w =>
                w.Plate(outline, 0, 0.06f, Surface.Body, Surface.Edge, Surface.Lid, 0.16f), 16));
    }

    static void Horse(MeshBuilder mesh, Room room)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Box(new(side * 0.26f - 0.05f, -0.48f, 0), new(side * 0.26f + 0.05f, 0.48f, 0.14f), Surface.Foot, Surface.Edge);
            // Legs start inside the runner, whose top is 0.14, and end at 1.05 inside the belly,
            // which begins at 1, so no joint shows. They lean inwards: 0.3 along becomes 0.24 at
            // the top.
            foreach (float along in (ReadOnlySpan<float>)[-0.3f, 0.3f])
                mesh.Bar(new(side * 0.26f, along, 0.1f), new(side * 0.2f, along * 0.8f, 1.05f), 0.08f, 4, Surface.Body, 0.11f);
        }
        mesh.Box(new(-0.3f, -0.42f, 1), new(0.3f, 0.44f, 1.5f), Surface.Body, Surface.Edge);
        // The saddle is 0.03 wider than the trunk on each side and 0.06 higher, so it wraps around
        // it instead of sharing its surfaces.
        mesh.Box(new(-0.33f, -0.16f, 1.1f), new(0.33f, 0.2f, 1.56f), Surface.Edge, Surface.Lid);
        mesh.Bar(new(0, -0.26f, 1.4f), new(0, -0.36f, 2.15f), 0.2f, 4, Surface.Body, 0.17f);
        // The lower end is fixed at 1.86, where it hides the top of the neck, but the upper end
        // follows the room, so High must be above 2.16 for the head to have any height.
        mesh.Column(4, 0.18f, 1.86f, new(0, -0.4f)).Up(0.22f, room.High - 0.3f, Surface.Body)
            .Up(0.16f, room.High - 0.22f, Surface.Edge).Lid(Surface.Lid);
        mesh.Front(new(0, -0.64f, 2.08f), m => m.Face(Face.Round, 0.2f));
        // Ears start 0.02 below the top of the head and end exactly at High, the highest point of
        // the horse.
        foreach (float x in (ReadOnlySpan<float>)[-0.11f, 0.11f])
            mesh.Column(4, 0.05f, room.High - 0.24f, new(x, -0.36f)).Tip(room.High, Surface.Edge);
    }
}
