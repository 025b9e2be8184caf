namespace Fivelane.Content;

/// <summary>Round things that turn: wheels, gears, records, umbrellas. High ones stand above each other.</summary>
sealed class DiscShape : PropShape
{
    enum Form { Ring, Spiked, Gear, Record, Fan, Umbrella, Clock, Reel, Hoop }

    public override void Draw(Sketch sketch, Look look)
    {
        var (mesh, room, form) = (sketch.Mesh, sketch.Room, look.Choice<Form>("form"));
        if (form == Form.Hoop)
        {
            Hoop(mesh);
            return;
        }
        int count = Math.Max(1, (int)(room.Size / 1.1f));
        float half = MathF.Min(0.5f, room.Size / count / 2), turns = look.Number("turns", 0.7f);
        if (room.Reach == Reach.All) mesh.Column(4, 0.1f, room.Low).Up(0.08f, room.High - 0.1f, Surface.Foot).Tip(room.High, Surface.Edge);
        int teeth = look.Count("teeth", 8);
        var wheel = Sketch.Draw(m =>
        {
            Wheel(m, form, teeth);
            m.Move(0, Matrix4x4.CreateScale(half / Wheels.Radius));
        });
        for (int i = 0; i < count; i++)
        {
            float middle = room.Reach == Reach.Air ? room.At(0.5f) : room.Low + half + i * (room.Size - 2 * half) / Math.Max(1, count - 1);
            sketch.Joints.Add(new(wheel, new(0, 0, middle), ClipChannel.AngleZ, i % 2 == 0 ? turns : -turns, From: 0));
        }
    }

    static void Wheel(MeshBuilder mesh, Form form, int teeth)
    {
        switch (form)
        {
            case Form.Ring: mesh.Ring(10, 0.17f, teeth); break;
            case Form.Spiked: mesh.SpikedWheel(teeth); break;
            case Form.Umbrella: Umbrella(mesh); break;
            case Form.Gear: mesh.Gear(teeth); break;
            case Form.Record: mesh.Disc(10, 0.09f); break;
            case Form.Clock: mesh.Clock(); break;
            case Form.Reel:
                mesh.Disc(8, 0.1f);
                for (int i = 0; i < 3; i++)
                    mesh.Put(Solids.Turned(0, 120 * i, 0) * Solids.At(0, -0.13f, 0),
                        m => m.Front(new(0, 0, 0.31f), f => f.Dot(default, 0.09f, Surface.Edge)));
                break;
            case Form.Fan:
                for (int i = 0; i < teeth; i++)
                    mesh.Put(Solids.Turned(0, 360f * i / teeth, 0), m => m.Front(new(0, 0.05f, 0), f => f.Slate(
                        [new(-0.05f, 0.05f), new(0.06f, 0.05f), new(0.32f, 0.32f), new(0.14f, 0.49f), new(-0.08f, 0.46f)], 0.1f, 0.18f)));
                mesh.Front(default, m => m.Column(8, 0.12f, -0.1f).Up(0.12f, 0.1f, Surface.Body).Up(0.08f, 0.16f, Surface.Edge).Lid(Surface.Lid));
                break;
        }
    }

    /// <summary>To be leapt through. It hangs over the next row, between what stands beside that.</summary>
    static void Hoop(MeshBuilder mesh)
    {
        mesh.Turned(".47@0,.45@.12!,.36@.5,.42@.84,.46@.92!,.4@1!", 8, new Room(Reach.Roll));
        mesh.Front(new(0, 1.06f, 2.05f), m =>
        {
            m.Column(12, 1, 0).Up(0.1f, Surface.Body).Up(0.97f, 0.16f, Surface.Edge).To(0.83f, Surface.Edge).Up(0.8f, 0, Surface.Body);
            for (int i = 0; i < 12; i++)
                m.Put(Solids.Turned(0, 0, 30 * i), f => f.Fill(Surface.Edge, new(0.96f, -0.12f), new(1.15f, 0), new(0.96f, 0.12f)));
        });
    }

    /// <summary>Open, with its tip towards the player.</summary>
    static void Umbrella(MeshBuilder mesh)
    {
        const int panels = 8;
        for (int i = 0; i < panels; i++)
            mesh.Put(Solids.Turned(0, 360f * i / panels, 0), m => m.Front(new(0, 0.1f, 0), f =>
            {
                Vector3 hub = new(0, 0, 0.32f), left = new(-0.19f, 0.46f, 0), right = new(0.19f, 0.46f, 0), hem = new(0, 0.4f, 0.03f);
                f.Cell = Sheet.DangerTop;
                f.Triangle(hem, left, hub, new Marks(i % 2 == 0 ? 1.2f : 0.7f), new Marks(1));
                f.Triangle(right, hem, hub, new Marks(i % 2 == 0 ? 1.2f : 0.7f), new Marks(1));
                f.Bar(left, hub, 0.022f, 3, Surface.Edge);
            }));
        mesh.Front(new(0, -0.2f, 0), m => m.Column(4, 0.04f, 0).Tip(0.16f, Surface.Edge));
        mesh.Bar(new(0, 0.1f, 0), new(0, 0.45f, 0), 0.03f, 4, Surface.Edge);
    }
}
