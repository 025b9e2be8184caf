namespace Fivelane.Content;

/// <summary>Pots, lamps, cannons, loudspeakers and what else works: a turned outline with fittings.</summary>
sealed class DeviceShape : PropShape
{
    public override void Draw(Sketch sketch, Look look)
    {
        var (mesh, room) = (sketch.Mesh, sketch.Room);
        if (look.Text("outline") is { Length: > 0 } outline) mesh.Turned(outline, look.Count("sides", 8), room);
        float at = room.At(look.Number("at", 0.5f)), size = look.Number("size", 0.3f), front = look.Number("front", 0.42f);
        if (look.Choice<Face>("face") is var face and not Face.None) mesh.Front(new(0, -front, at), m => m.Face(face, size), 8);
        if (look.Number("feet", 0) is > 0 and var feet)
            mesh.Around(3, m => m.Bar(new(0.3f, 0, room.At(feet)), new(0.42f, 0, room.Low), 0.07f, 4, room.Size > 1.5f ? Surface.Edge
                : Surface.Body, 0.05f));
        if (look.Has("dial")) mesh.Front(new(0, -front, at), m => m.Dial(size));
        if (look.Has("bubbles")) Bubbles(mesh, room, at);
        if (look.Has("cones")) Cones(mesh, room);
        if (look.Has("barrel")) Barrel(mesh, at, size);
        if (look.Has("lens"))
            mesh.Front(new(0, -front, at), m => m.Column(8, size, 0).Up(size * 1.1f, 0.1f, Surface.Body).Up(size * 0.8f, 0.14f, Surface.Edge)
                .Up(size * 0.7f, 0.08f, Surface.Edge).Lid(Surface.Edge));
        if (look.Has("coil")) Coil(mesh, room);
        if (look.Has("bolt")) Bolt(mesh, room);
        if (look.Has("handles"))
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                mesh.Bar(new(side * 0.2f, 0, room.At(0.9f)), new(side * 0.45f, 0, room.At(0.8f)), 0.04f, 4, Surface.Edge);
                mesh.Bar(new(side * 0.45f, 0, room.At(0.8f)), new(side * 0.18f, 0, room.At(0.6f)), 0.04f, 4, Surface.Edge);
            }
        if (look.Has("candles"))
            mesh.Around(5,
                m => m.Column(4, 0.035f, room.At(0.9f), new(0.16f, 0)).Up(0.035f, room.At(0.97f), Surface.Body).Tip(room.High, Surface.Edge));
    }

    static void Bubbles(MeshBuilder mesh, Room room, float from)
    {
        float at = from;
        for (int i = 0; at < room.High - 0.12f; i++)
        {
            float radius = MathF.Min(room.Size > 1.5f ? 0.34f - 0.05f * i : 0.13f, (room.High - at) / 2);
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            mesh.Boulder(new(cos * 0.12f, sin * 0.1f, at + radius), radius, 6);
            at += radius * 1.5f;
        }
    }

    /// <summary>On each storey a small one above a large one.</summary>
    static void Cones(MeshBuilder mesh, Room room)
    {
        int storeys = Math.Max(1, (int)MathF.Round(room.Size / 0.9f));
        for (int i = 0; i < storeys; i++)
        {
            float low = room.Low + i * room.Size / storeys, tall = room.Size / storeys;
            mesh.Column(4, 0.42f, low).Up(0.42f, low + tall - 0.06f, i == 0 ? Surface.Foot
                : Surface.Body).Up(0.37f, low + tall - 0.01f, Surface.Edge).Lid(Surface.Lid);
            mesh.Front(new(0, -0.42f, low + tall * 0.36f), m => m.Column(8, 0.27f, 0).Up(0.25f, 0.05f, Surface.Edge).Up(0.13f, 0.01f, Surface.Lid)
                .Up(0.1f, 0.05f, Surface.Edge).Lid(Surface.Edge));
            mesh.Front(new(0, -0.42f, low + tall * 0.77f), m => m.Column(6, 0.1f, 0).Up(0.08f, 0.04f, Surface.Edge).Lid(Surface.Lid));
        }
    }

    /// <summary>Points at the player.</summary>
    static void Barrel(MeshBuilder mesh, float at, float size)
    {
        mesh.Front(new(0, 0.44f, at), m =>
        {
            var barrel = m.Column(8, size * 0.7f, -0.04f).Up(size * 1.1f, 0.06f, Surface.Edge)
                .Up(size, 0.6f, Surface.Body).Up(size * 1.12f, 0.66f, Surface.Edge);
            var muzzle = barrel.Up(size * 0.9f, 0.84f, Surface.Body).Up(size * 1.15f, 0.92f, Surface.Edge).To(size * 0.75f, Surface.Edge);
            muzzle.Up(size * 0.7f, 0.7f, Surface.Below).Lid(Surface.Edge);
        }, 12);
    }

    static void Coil(MeshBuilder mesh, Room room)
    {
        const float wide = 0.43f, narrow = 0.3f, wire = 0.07f;
        int turns = (int)(room.Size / 0.28f);
        float turn = room.Size / turns;
        var spring = mesh.Column(8, wide, room.Low);
        for (int i = 0; i < turns; i++)
            spring = spring.Up(wire, Surface.Edge).Up(narrow, spring.Height + turn / 2, Surface.Body)
                .Up(wide, room.Low + (i + 1) * turn, Surface.Hem);
        spring.Lid(Surface.Lid);
    }

    static void Bolt(MeshBuilder mesh, Room room)
    {
        float tall = room.Size;
        ReadOnlySpan<Vector2> path = [new(0, 0), new(0.16f, 0.34f), new(-0.16f, 0.42f), new(0.12f, 0.74f), new(-0.08f, 0.78f), new(0.14f, 1)];
        for (int i = 0; i + 1 < path.Length; i++)
            mesh.Neon(new(path[i].X, 0, room.Low + path[i].Y * tall),
                new(path[i + 1].X, 0, room.Low + path[i + 1].Y * tall), 0.07f + 0.035f * i, 0.105f + 0.035f * i);
    }
}
