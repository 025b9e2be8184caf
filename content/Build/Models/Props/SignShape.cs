/*
 * Draws props that are mostly flat plates facing the ball, with a few boxes and turned feet among
 * them. Draw first raises a plate if the form has an outline, then the switch adds details, or
 * builds the whole thing for forms without one. Most heights are shares of the sketch's room, so
 * one form serves low and tall cells alike, while widths are fixed. Negative y is the side that
 * faces the ball.
 */
namespace Fivelane.Content;

/// <summary>Upright plates: gravestones, playing cards, flags, keyboards, letters.</summary>
sealed class SignShape : PropShape
{
    /// <summary>
    /// Plates reach from -0.11 to 0.11 in depth. Front is 0.12, a hair before the face, so that
    /// pictures laid there don't flicker against it.
    /// </summary>
    const float Thick = 0.22f, Front = Thick / 2 + 0.01f;

    enum Form { Tomb, Cross, Card, Flag, House, Keys, Letter, Sock, Biscuit, Coffin, Dome }

    /// <summary>Heights are shares of the whole.</summary>
    static readonly Dictionary<Form, Vector2[]> outlines = new()
    {
        [Form.Tomb] = [new(-0.38f, 0.1f), new(0.38f, 0.1f), new(0.38f, 0.72f), new(0.2f, 0.96f), new(-0.2f, 0.96f), new(-0.38f, 0.72f)],
        [Form.Card] = [new(-0.42f, 0), new(0.42f, 0), new(0.42f, 0.96f), new(0.36f, 1), new(-0.36f, 1), new(-0.42f, 0.96f)],
        [Form.Sock] =
        [
            new(-0.42f, 0.02f),
            new(0.2f, 0.02f),
            new(0.26f, 0.14f),
            new(0.22f, 1),
            new(-0.14f, 1),
            new(-0.14f, 0.42f),
            new(-0.44f, 0.26f)
        ],
        [Form.Biscuit] =
        [
            new(-0.34f, 0), new(-0.08f, 0), new(0, 0.13f), new(0.08f, 0), new(0.34f, 0), // feet
            new(0.22f, 0.33f), new(0.47f, 0.42f), new(0.47f, 0.58f), new(0.18f, 0.6f), // an arm
            new(0.22f, 0.78f), new(0.14f, 0.97f), new(-0.14f, 0.97f), new(-0.22f, 0.78f),
            new(-0.18f, 0.6f), new(-0.47f, 0.58f), new(-0.47f, 0.42f), new(-0.22f, 0.33f),
        ],
    };

    /// <summary>
    /// PropModel then places a single piece on the prop's own cell, with the first spot's reach,
    /// instead of one on each spot.
    /// </summary>
    public override bool IsWhole(Look look) => look.Choice<Form>("form") == Form.Dome;

    public override void Draw(Sketch sketch, Look look)
    {
        var (mesh, room, text, form) = (sketch.Mesh, sketch.Room, look.Text("text"), look.Choice<Form>("form"));
        // Scales just the height, and starts at the room's lower end. The tomb's top at 0.96 comes
        // to 0.88 in a room for rolling balls, and to 1.2 + 0.96 * 1.3 = 2.45 in one for leaping
        // balls.
        if (outlines.TryGetValue(form, out var outline))
            mesh.Front(new(0, Thick / 2, room.Low), m => m.Plate(
                Array.ConvertAll(outline, p => new Vector2(p.X, p.Y * room.Size)),
                0, Thick, Surface.Foot, Surface.Edge, Surface.Lid, 0.12f));
        switch (form)
        {
            case Form.Tomb:
                mesh.Box(new(-0.46f, -0.24f, 0), new(0.46f, 0.24f, 0.12f), Surface.Foot, Surface.Edge);
                mesh.Front(new(0, -Front, room.At(0.56f)), m =>
                {
                    m.Fill(Surface.Edge, new(-0.04f, -0.22f), new(0.04f, -0.22f), new(0.04f, 0.2f), new(-0.04f, 0.2f));
                    m.Fill(Surface.Edge, new(-0.15f, 0.02f), new(0.15f, 0.02f), new(0.15f, 0.1f), new(-0.15f, 0.1f));
                });
                break;
            case Form.Dome: // over five lanes, high in the middle
                Dome(mesh);
                break;
            case Form.Biscuit:
                mesh.Front(new(0, -Front, room.At(0.78f)), m => m.Face(Face.Smile, 0.2f));
                foreach (float share in (ReadOnlySpan<float>)[0.3f, 0.46f])
                    mesh.Front(new(0, -Front, room.At(share)), m => m.Dot(default, 0.045f, Surface.Edge));
                break;
            case Form.Coffin: // lies along the path
                // Used without Front, so the outline lies on the ground and its thickness goes up.
                Vector2[] lid = [new(-0.2f, -0.46f), new(0.2f, -0.46f), new(0.36f, 0.16f), new(0.22f, 0.46f), new(-0.22f, 0.46f), new(-0.36f, 0.16f)];
                // The body ends at 0.62 and the smaller lid begins at 0.6, so they overlap and no
                // slit shows between them.
                mesh.Plate(lid, 0, room.At(0.62f), Surface.Foot, Surface.Edge, Surface.Lid, 0.12f);
                mesh.Put(Matrix4x4.CreateScale(0.88f, 0.88f, 1),
                    m => m.Plate(lid, room.At(0.6f), room.At(0.82f), Surface.Body, Surface.Edge, Surface.Lid, 0.16f));
                mesh.Put(Solids.At(0, 0, room.At(0.82f) + 0.01f), m =>
                {
                    m.Fill(Surface.Edge, new(-0.035f, -0.24f), new(0.035f, -0.24f), new(0.035f, 0.3f), new(-0.035f, 0.3f));
                    m.Fill(Surface.Edge, new(-0.15f, 0.06f), new(0.15f, 0.06f), new(0.15f, 0.13f), new(-0.15f, 0.13f));
                });
                break;
            case Form.Sock:
                // Wider and deeper than the leg of the outline, so the cuff wraps around it.
                mesh.Box(new(-0.18f, -0.15f, room.At(0.8f)), new(0.26f, 0.15f, room.High), Surface.Edge, Surface.Lid);
                break;
            case Form.Cross:
                // Heights are shares, and "!" marks a burning ring. With a size of 0.92 the last
                // step runs from 0.147 to 0.276, longer than the band of 0.11, so Turned adds a
                // ring at 0.166 and just the part above it burns.
                mesh.Turned(".44@0,.4@.12!,.3@.16,.26@.3!", 4, room);
                mesh.Box(new(-0.11f, -0.11f, room.At(0.25f)), new(0.11f, 0.11f, room.High), Surface.Body, Surface.Edge);
                // Slightly thinner than the upright, 0.1 against 0.11, so their faces don't
                // coincide where they cross.
                mesh.Box(new(-0.38f, -0.1f, room.At(0.62f)), new(0.38f, 0.1f, room.At(0.82f)), Surface.Body, Surface.Edge);
                break;
            case Form.Card:
                // Suit and jester are independent: a card without text stays blank unless it has
                // the jester option.
                if (text != "") mesh.Front(new(0, -Front, room.At(0.5f)), m => m.Suit(text, 0.29f));
                if (look.Has("jester")) Jester(mesh, room);
                break;
            case Form.Flag:
                mesh.Turned(".4@0,.36@.08!,.1@.14", 6, room);
                // The pole stands off the middle of its foot, at the cloth's straight edge; the
                // cloth's tip points right.
                mesh.Column(6, 0.045f, room.Low, new(-0.3f, 0)).Up(0.045f, room.High, Surface.Body).Lid(Surface.Edge);
                mesh.Front(new(0, 0.04f, room.At(0.4f)),
                    m => m.Slate([new(-0.3f, 0), new(0.46f, room.Size * 0.26f), new(-0.3f, room.Size * 0.52f)], 0.1f, 0.2f));
                break;
            case Form.House:
                mesh.Box(new(-0.4f, -0.3f, 0), new(0.4f, 0.3f, room.At(0.6f)), Surface.Foot, Surface.Edge);
                // The ridge reaches 0.6 + 0.36 = 0.96 of the height, so the chimney, which goes to
                // the top, still shows above it.
                mesh.Front(new(0, 0.34f, room.At(0.6f)), m => m.Slate([new(-0.48f, 0), new(0.48f, 0), new(0, room.Size * 0.36f)], 0.68f, 0.18f));
                mesh.Box(new(0.16f, -0.1f, room.At(0.66f)), new(0.3f, 0.06f, room.High), Surface.Body, Surface.Edge);
                mesh.Front(new(0, -0.31f, 0), m =>
                {
                    // Rows of windows are added while they start below 0.55 of the height: one row
                    // at a size of 0.92, three at 2.5.
                    for (float y = 0.3f; y < room.Size * 0.55f; y += 0.42f)
                        foreach (float x in (ReadOnlySpan<float>)[-0.2f, 0.2f])
                            m.Fill(Surface.Edge, new(x - 0.08f, y), new(x + 0.08f, y), new(x + 0.08f, y + 0.2f), new(x - 0.08f, y + 0.2f));
                });
                break;
            case Form.Keys:
                mesh.Box(new(-0.5f, -0.2f, 0), new(0.5f, 0.3f, 0.36f), Surface.Foot, Surface.Edge);
                for (int i = 0; i < 4; i++)
                {
                    bool isWhite = i % 2 == 0;
                    // Keys are 0.22 wide and 0.25 apart, which leaves gaps of 0.03. They start at
                    // 0.3, inside the base that ends at 0.36.
                    mesh.Box(new(-0.49f + i * 0.25f, -0.3f, 0.3f), new(-0.27f + i * 0.25f, 0.16f, isWhite ? 0.55f : 0.47f), Surface.Body, isWhite
                        ? Surface.Edge
                        : Surface.Lid);
                }
                mesh.Box(new(-0.5f, 0.16f, 0.3f), new(0.5f, 0.3f, room.High), Surface.Body, Surface.Edge);
                break;
            case Form.Letter:
                mesh.Box(new(-0.44f, -0.16f, room.Low), new(0.44f, 0.16f, room.Low + 0.09f), Surface.Foot, Surface.Edge);
                Letter(mesh, room, text);
                break;
        }
    }

    static void Jester(MeshBuilder mesh, Room room)
    {
        mesh.Front(new(0, -Front, room.At(0.55f)), m => m.Face(Face.Smile, 0.4f));
        // The outer horns lean sideways; the middle one stays upright and ends higher.
        foreach (int horn in (ReadOnlySpan<int>)[-1, 0, 1])
            mesh.Bar(new(horn * 0.18f, -0.1f, room.At(0.74f)),
                new(horn * 0.34f, -0.14f, room.At(horn == 0 ? 0.93f : 0.86f)), 0.09f, 4, Surface.Edge, 0.03f);
    }

    static void Dome(MeshBuilder mesh)
    {
        // The outline goes along the foot to the right, then back over the arc in ten steps. Arc
        // gives 0.12 at both ends, 2.4 in the middle and about 1.9 halfway between. These sizes
        // are fixed and don't follow the room.
        const int steps = 10;
        const float half = 2.48f, foot = 0.12f, high = 2.4f, thick = 0.3f;
        Vector2[] outline = [new(-half, 0), new(half, 0), .. Enumerable.Range(0, steps + 1).Select(i => Arc(half * (1 - 2f * i / steps)))];
        mesh.Front(new(0, thick / 2, 0), m =>
        {
            m.Plate(outline, 0, thick, Surface.Foot, Surface.Edge, Surface.Lid, 0.1f);
            // Smaller copies of the same outline, shrunk towards the middle of the foot. They
            // begin 0.02 inside the face, so they sit on it without a gap.
            foreach (float ring in (ReadOnlySpan<float>)[0.72f, 0.45f])
                m.Put(Matrix4x4.CreateScale(ring, ring, 1) * Solids.At(0, 0, thick),
                    r => r.Plate(outline, -0.02f, 0.03f, Surface.Body, Surface.Edge, Surface.Lid, 0.09f));
        });
        static Vector2 Arc(float x) => new(x, foot + (high - foot) * (1 - MathF.Pow(MathF.Abs(x) / half, 2.2f)));
    }

    /// <summary>Strokes between corners of a grid three wide and five high, counted from the lower left.</summary>
    static readonly Dictionary<string, string> letters = new()
    {
        ["3"] = "00-20 20-24 24-04 12-22", ["Y"] = "10-12 12-04 12-24", ["E"] = "20-00 00-04 04-24 02-12", ["A"] = "00-14 20-14 02-22",
        ["R"] = "00-04 04-24 24-22 22-02 12-20", ["S"] = "00-20 20-22 22-02 02-04 04-24",
    };

    /// <summary>
    /// Each stroke is two corners, column before row. In "20-24" the column 2 gives x = 0.33, and
    /// the rows 0 and 4 are the letter's foot and top: 0.16 and 0.82 in a room 0.92 high. A text
    /// that isn't in the table throws.
    /// </summary>
    static void Letter(MeshBuilder mesh, Room room, string text)
    {
        if (!letters.TryGetValue(text, out string? strokes)) throw new FormatException($"There is no letter \"{text}\"");
        float low = room.Low + 0.16f, tall = room.High - 0.1f - low;
        Vector3 At(char x, char y) => new((x - '1') * 0.33f, 0, low + (y - '0') * tall / 4);
        foreach (string s in strokes.Split(' ')) mesh.Neon(At(s[0], s[1]), At(s[3], s[4]), 0.13f);
    }
}
