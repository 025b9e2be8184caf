/*
 * Draws one prop standing in its cell as spikes, teeth, triangles or a star. Draw reads the form
 * and its measures from the look, and adds faces to the sketch's mesh between room.Low and
 * room.High. Flat forms pass an outline to Rimmed, which turns it into a plate of the given
 * thickness; Star makes the outline for both the star and the cross.
 */
namespace Fivelane.Content;

/// <summary>Spikes, triangles and stars.</summary>
sealed class SpikeShape : PropShape
{
    enum Form { Field, Pyramid, Triangle, Star, Shards, Cross, Trap }

    public override void Draw(Sketch sketch, Look look)
    {
        var (mesh, room, half) = (sketch.Mesh, sketch.Room, look.Number("wide", 0.44f));
        switch (look.Choice<Form>("form"))
        {
            case Form.Field:
                mesh.SpikeField(look.Count("across", 3), half, room.Low, room.High);
                break;
            case Form.Pyramid:
                // The column is carried from step to step, so the order matters. With 3 steps and
                // half 0.44 the widths are 0.44, 0.29 and 0.15, and the tops lie at 0.21, 0.47 and
                // 0.74 of the room, which leaves the rest to the tip. The last width, half /
                // steps, has to stay above the 0.03 inset.
                int steps = look.Count("steps", 3);
                var step = mesh.Column(4, half, room.Low);
                for (int i = 0; i < steps; i++)
                {
                    float wide = half * (1 - (float)i / steps), high = room.At((i + 0.8f) / (steps + 0.8f));
                    step = step.To(wide, Surface.Lid).Up(wide, high - Dangers.Bevel, i == 0 ? Surface.Foot
                        : Surface.Body).Up(wide - 0.03f, high, Surface.Edge);
                }
                step.Tip(room.High, Surface.Point);
                break;
            case Form.Triangle:
                for (int i = 0, count = look.Count("count", 1); i < count; i++)
                {
                    // Each plate is lower, narrower and 0.3 further along y, more than its
                    // thickness of 0.26, so they don't touch. The height runs out at the fourth: 1
                    // - 0.35 * 3 is below zero.
                    float high = room.Size * (1 - 0.35f * i), wide = half * (1 - 0.25f * i), near = 0.16f - 0.3f * i;
                    mesh.Front(new(0, near, room.Low), m => Rimmed(m, [new(-wide, 0), new(wide, 0), new(0, high)], 0.26f));
                }
                break;
            case Form.Star:
                float arm = MathF.Min(0.48f, room.Size / 2), centre = room.High - arm;
                // The upper arm ends at room.High. In a room up to 0.96 high the star fills it and
                // needs no stand; one appears above 1.06.
                if (centre - arm > room.Low + 0.1f)
                    mesh.Column(4, 0.2f, room.Low).Up(0.2f, room.Low + 0.1f, Surface.Edge)
                        .Up(0.3f, centre - arm * 0.5f, Surface.Foot).Lid(Surface.Lid);
                mesh.Front(new(0, 0.14f, centre), m => Rimmed(m, Star(5, arm, arm * 0.5f), 0.26f));
                break;
            case Form.Shards:
                mesh.Spike(0.24f, room.Low, room.High, sides: 5);
                for (int i = 0; i < 5; i++)
                    mesh.Put(Solids.Turned(0, 14, 72 * i) * Solids.At(0, 0, room.Low),
                        m => m.Spike(0.13f, 0, room.Size * (0.5f + 0.14f * (i % 3)), new(0.2f, 0), 4));
                break;
            case Form.Cross:
                mesh.Front(new(0, 0.13f, room.At(0.5f)), m => Rimmed(m, Star(4, room.Size * 0.5f, room.Size * 0.17f), 0.24f));
                mesh.Column(4, 0.16f, room.Low).Up(0.13f, room.At(0.5f), Surface.Foot);
                break;
            case Form.Trap: // two rows of teeth that have just missed each other
                // The feet stand at y -0.36 and 0.36 and the tips stop at -0.1 and 0.1, so a gap
                // of 0.2 stays open.
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                    for (int i = -2; i <= 2; i++)
                        mesh.Bar(new(i * 0.18f, side * 0.36f, room.Low),
                            new(i * 0.18f, side * 0.1f, room.High - 0.06f * Math.Abs(i)), 0.1f, 4, Surface.Body, 0.01f);
                mesh.Box(new(-0.47f, -0.42f, 0), new(0.47f, 0.42f, 0.1f), Surface.Foot, Surface.Edge);
                break;
        }
    }

    static void Rimmed(MeshBuilder mesh, ReadOnlySpan<Vector2> outline, float thick) =>
        mesh.Plate(outline, 0, thick, Surface.Body, Surface.Edge, Surface.Point, 0.24f);

    /// <summary>
    /// Radii alternate between outer and inner, starting straight up and going counter-clockwise: 5
    /// arms give 10 points, 36 degrees apart.
    /// </summary>
    static Vector2[] Star(int arms, float outer, float inner) =>
        [.. Enumerable.Range(0, 2 * arms).Select(i => (MathF.PI * i / arms + MathF.PI / 2, i % 2 == 0 ? outer : inner)).Select(p =>
            new Vector2(MathF.Cos(p.Item1), MathF.Sin(p.Item1)) * p.Item2)];
}
