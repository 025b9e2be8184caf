/*
 * Draws what a ball rolls on or is thrown by: one solid for each form that a look can choose. Draw
 * fills the mesh of the sketch that PropModel hands it and sets the material, and PropModel
 * afterwards shifts the result by the pivot and bakes it. Here x runs to the right, y ahead and z
 * up. The sketch's room is not read, so the sizes are fixed whatever the cell's reach; just the
 * bridge varies, by its length.
 */
namespace Fivelane.Content;

/// <summary>Ground that comes when it is needed, and plates that throw the ball up. A pane gives way behind the ball.</summary>
sealed class PlatformShape : PropShape
{
    /// <summary>
    /// A new form needs its own case in Draw: the switch has no default, so without one the mesh
    /// would stay empty.
    /// </summary>
    enum Form { Slab, Pane, Bridge, Ramp, Turntable, Button, Web, Rocket }

    /// <summary>How high the ball rolls over bridges, and half their width: whoever is further from the middle falls.</summary>
    public const float Deck = 1, HalfDeck = 0.34f;

    public override void Draw(Sketch sketch, Look look)
    {
        var mesh = sketch.Mesh;
        switch (look.Choice<Form>("form"))
        {
            // Replaces the sketch's mesh instead of filling it. The local variable still holds the
            // old mesh, so anything added to the slab has to go to sketch.Mesh.
            case Form.Slab:
                (sketch.Mesh, sketch.Material) = (Slabs.Island(), MaterialKind.General);
                break;
            // The top lies at height 0, level with the ground, and the body hangs below. At 0.96
            // wide it leaves a gap of 0.04 to a pane in the next cell.
            case Form.Pane:
                sketch.Material = MaterialKind.Fragile;
                mesh.Plate([new(-0.48f, -0.48f), new(0.48f, -0.48f), new(0.48f, 0.48f), new(-0.48f, 0.48f)],
                    -0.2f, 0, Surface.Side, Surface.Rim, Surface.Plate);
                break;
            case Form.Bridge:
                sketch.Material = MaterialKind.General;
                // The bridge begins at the near edge of its own cell, at -0.5, and grows ahead:
                // length 1 ends at 0.5, length 3 at 2.5.
                float end = look.Number("length", 1) - 0.5f;
                mesh.Box(new(-HalfDeck, -0.5f, Deck - 0.12f), new(HalfDeck, end, Deck), Surface.Side, Surface.Plate);
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                    mesh.Box(new(side * HalfDeck - 0.03f, -0.5f, Deck - 0.14f),
                        new(side * HalfDeck + 0.03f, end, Deck + 0.04f), Surface.Side, Surface.Rim);
                // One post under the middle of the span, up to the underside of the deck. For
                // length 3 it stands at (2.5 - 0.5) / 2 = 1.
                mesh.Column(4, 0.14f, 0, new(0, (end - 0.5f) / 2)).Up(0.1f, Deck - 0.12f, Surface.Side);
                break;
            case Form.Ramp:
                sketch.Material = MaterialKind.General;
                // Both points lie on the right edge; subtracting across gives the left one. The
                // upper end is at Deck, so it meets a bridge in the next cell without a step.
                Vector3 low = new(HalfDeck, -0.5f, 0.01f), high = new(HalfDeck, 0.5f, Deck), across = new(2 * HalfDeck, 0, 0);
                mesh.Cell = Surface.Plate.Cell;
                mesh.Quad(low - across, low, high, high - across, Surface.Plate.Low);
                foreach (var side in (ReadOnlySpan<Vector3>)[default, across]) mesh.Bar(low - side, high - side, 0.045f, 4, Surface.Rim);
                // Three rungs, at a quarter, half and three quarters of the slope.
                for (int i = 1; i < 4; i++)
                    mesh.Bar(Vector3.Lerp(low, high, i / 4f), Vector3.Lerp(low, high, i / 4f) - across, 0.025f, 4, Surface.Side);
                break;
            case Form.Button:
                sketch.Material = MaterialKind.Mover;
                mesh.Column(4, 0.42f, 0).Up(0.4f, 0.1f, Surface.Side).Up(0.37f, 0.13f, Surface.Rim).Lid(Surface.Plate);
                mesh.Column(8, 0.22f, 0.13f).Up(0.2f, 0.18f, Surface.Rim).Lid(Surface.Sign);
                break;
            case Form.Web:
                sketch.Material = MaterialKind.Mover;
                mesh.Column(8, 0.48f, 0, turn: 0).Up(0.46f, 0.04f, Surface.Side).Lid(Surface.Plate);
                for (int i = 0; i < 8; i++)
                    mesh.Put(Solids.Turned(0, 0, 45 * i) * Solids.At(0, 0, 0.045f), m =>
                    {
                        m.Fill(Surface.Sign, new(0, -0.018f), new(0.46f, -0.018f), new(0.46f, 0.018f), new(0, 0.018f));
                        foreach (float radius in (ReadOnlySpan<float>)[0.15f, 0.27f, 0.4f]) // the threads sag inwards
                        {
                            // The factors are the cosine and sine of 22.5 and 45 degrees, so a
                            // thread ends where the next sector's begins. A straight thread would
                            // pass its middle at 0.924 of the radius; 0.84 pulls it inwards.
                            Vector2 from = new(radius, 0), middle = new Vector2(0.924f, 0.383f) * radius * 0.84f, to = new Vector2(0.707f) * radius;
                            const float thread = 1.11f;
                            m.Fill(Surface.Sign, from, from * thread, middle * thread, middle);
                            m.Fill(Surface.Sign, middle, middle * thread, to * thread, to);
                        }
                    });
                break;
            case Form.Rocket: // carries the ball off
                sketch.Material = MaterialKind.Mover;
                mesh.Column(8, 0.44f, 0).Up(0.42f, 0.05f, Surface.Side).Up(0.38f, 0.07f, Surface.Rim).Lid(Surface.Plate);
                mesh.Column(8, 0.12f, 0.07f).Up(0.2f, 0.22f, Surface.Side).Up(0.2f, 0.5f, Surface.Plate)
                    .Up(0.17f, 0.54f, Surface.Rim).Tip(0.86f, Surface.Sign);
                mesh.Around(3, m => m.Put(Solids.Turned(0, 0, 30),
                    f => f.Bar(new(0.18f, 0, 0.32f), new(0.38f, 0, 0.09f), 0.04f, 4, Surface.Rim, 0.06f)));
                break;
            case Form.Turntable:
                sketch.Material = MaterialKind.Mover;
                // The second rim ring goes back down from 0.09 to 0.07, which leaves the plate
                // sunk within a raised edge.
                mesh.Column(12, 0.46f, 0).Up(0.45f, 0.07f, Surface.Side).Up(0.42f, 0.09f, Surface.Rim)
                    .Up(0.38f, 0.07f, Surface.Rim).To(0.16f, Surface.Plate).Up(0.14f, 0.1f, Surface.Sign).Lid(Surface.Sign);
                for (int i = 0; i < 2; i++) mesh.Put(Solids.Turned(0, 0, 180 * i), m => m.Chevron(0.35f, 0.13f, 0.07f, 0.07f, 0.11f));
                break;
        }
    }
}
