namespace Fivelane.Content;

/// <summary>Blocks, columns, stumps and stacks of cubes: a turned outline, or layers with burning joints.</summary>
sealed class BoxShape : PropShape
{
    public override void Draw(Sketch sketch, Look look)
    {
        var (mesh, room, sides) = (sketch.Mesh, sketch.Room, look.Count("sides", 4));
        if (look.Text("outline") is { Length: > 0 } outline) mesh.Turned(outline, sides, room);
        else
            Stack(mesh, room, sides, look.Number("wide", 0.43f),
                look.Count("layers", Math.Max(1, (int)MathF.Round(room.Size / 0.9f))), look.Number("taper", 0), look.Number("point", 0));
        if (look.Has("wings")) Wings(mesh, room);
        if (look.Has("ribbon")) Ribbon(mesh, room);
        if (look.Has("buttons")) Buttons(mesh, room);
    }

    /// <param name="taper">how much narrower the top is than the foot, as a share</param>
    static void Stack(MeshBuilder mesh, Room room, int sides, float wide, int layers, float taper, float point)
    {
        const float bevel = Dangers.Bevel;
        float layer = (room.Size - point) / layers;
        for (int i = 0; i < layers; i++)
        {
            float low = room.Low + i * layer, high = low + layer, half = room.Fit(wide * (1 - taper * i / layers), low + layer * 0.7f);
            if (i == 0 && low > 0) mesh.Column(sides, 0, low).To(half, Surface.Below);
            var top = mesh.Column(sides, half, low).Up(half, high - bevel, i == 0 ? Surface.Foot : Surface.Body).Up(half - bevel, high, Surface.Edge);
            if (i == layers - 1 && point > 0) top.Tip(room.High, Surface.Point);
            else top.Lid(Surface.Lid);
        }
    }

    /// <summary>Of a machine that has come down on its nose.</summary>
    static void Wings(MeshBuilder mesh, Room room)
    {
        mesh.Front(new(0, 0.06f, room.At(0.42f)),
            m => m.Slate([new(-0.49f, 0), new(0, -0.3f), new(0.49f, 0), new(0.49f, 0.14f), new(-0.49f, 0.14f)], 0.12f));
        mesh.Front(new(0, 0.05f, room.At(0.84f)), m => m.Slate([new(-0.34f, 0), new(0.34f, 0), new(0.3f, 0.16f), new(-0.3f, 0.16f)], 0.1f));
    }

    static void Ribbon(MeshBuilder mesh, Room room)
    {
        float top = room.At(0.8f);
        mesh.Box(new(-0.08f, -0.45f, room.Low), new(0.08f, 0.45f, top + 0.02f), Surface.Edge, Surface.Edge);
        mesh.Box(new(-0.45f, -0.08f, room.Low), new(0.45f, 0.08f, top + 0.02f), Surface.Edge, Surface.Edge);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) mesh.Bar(new(0, 0, top), new(side * 0.22f, 0, room.High), 0.04f, 4, Surface.Edge, 0.1f);
    }

    static void Buttons(MeshBuilder mesh, Room room) => mesh.Front(new(0, -0.45f, room.At(0.5f)), m =>
    {
        m.Fill(Surface.Edge, new(-0.36f, -0.04f), new(-0.12f, -0.04f), new(-0.12f, 0.04f), new(-0.36f, 0.04f));
        m.Fill(Surface.Edge, new(-0.28f, -0.12f), new(-0.2f, -0.12f), new(-0.2f, 0.12f), new(-0.28f, 0.12f));
        foreach (var at in (ReadOnlySpan<Vector2>)[new(0.14f, 0), new(0.34f, 0), new(0.24f, 0.1f), new(0.24f, -0.1f)])
            m.Dot(at, 0.055f, Surface.Edge, 4);
    });
}
