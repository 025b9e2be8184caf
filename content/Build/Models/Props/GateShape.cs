namespace Fivelane.Content;

/// <summary>
/// Walls, doors and nets across the path. Every cell gets its own leaf as high as it hits; where nobody is hit, the way is free. Side by side
/// they make one gate.
/// </summary>
sealed class GateShape : PropShape
{
    enum Leaf { Stone, Planks, Bars, Net, Cards, Canes, Steel, Levels, Score }

    enum Top { None, Spikes, Battlements, Gable, Bell, Clock }

    const float Half = 0.49f, Thick = 0.17f;

    public override void Draw(Sketch sketch, Look look)
    {
        var (mesh, room) = (sketch.Mesh, sketch.Room);
        float half = Half, low = room.Low, high = room.High - 0.14f;
        var leaf = look.Choice<Leaf>("leaf");
        bool isOverWay = room.Reach == Reach.Air; // the ball must be seen as it rolls under it
        DrawLeaf(mesh, isOverWay ? Leaf.Bars : leaf, half, low, high);

        // A burning sill shows from afar which lanes are barred, and how high.
        if (leaf != Leaf.Levels) mesh.Box(new(-half, -Thick - 0.04f, high - 0.02f), new(half, Thick + 0.04f, high + 0.1f), Surface.Edge, Surface.Lid);
        if (low > 0)
            mesh.Box(new(-half, -Thick - 0.03f, low - 0.04f), new(half, Thick + 0.03f, low + 0.06f), Surface.Edge, Surface.Lid, Surface.Below);
        var top = look.Choice<Top>("top");
        if (room.Reach == Reach.Roll || isOverWay) return;
        switch (top)
        {
            case Top.Spikes:
                foreach (float x in (ReadOnlySpan<float>)[-0.3f, 0, 0.3f]) mesh.Spike(0.1f, high + 0.06f, high + 0.42f, new(x, 0));
                break;
            case Top.Battlements:
                foreach (float x in (ReadOnlySpan<float>)[-0.33f, 0.33f])
                    mesh.Box(new(x - 0.16f, -0.2f, high + 0.08f), new(x + 0.16f, 0.2f, high + 0.3f), Surface.Body, Surface.Edge);
                break;
            case Top.Gable:
                mesh.Front(new(0, 0.15f, high + 0.08f), m => m.Slate([new(-Half, 0), new(Half, 0), new(0, 0.36f)], 0.3f, 0.2f));
                break;
            case Top.Bell:
                mesh.Front(new(0, -Thick - 0.06f, (low + high) / 2), m => m.Plate(
                    [new(-0.22f, -0.14f), new(0.22f, -0.14f), new(0.12f, 0.22f), new(0, 0.3f), new(-0.12f, 0.22f)],
                    0, 0.08f, Surface.Edge, Surface.Edge, Surface.Lid));
                break;
            case Top.Clock:
                mesh.Front(new(0, -Thick - 0.05f, high - 0.42f), m => m.Dial(0.34f));
                break;
        }
    }

    static void DrawLeaf(MeshBuilder mesh, Leaf leaf, float half, float low, float high)
    {
        float tall = high - low;
        switch (leaf)
        {
            case Leaf.Stone:
                int courses = Math.Max(2, (int)MathF.Round(tall / 0.45f));
                for (int i = 0; i < courses; i++)
                {
                    float at = low + tall * i / courses, joint = i % 2 == 0 ? 0 : 0.2f, next = at + tall / courses - 0.035f;
                    mesh.Box(new(-half, -Thick, at), new(joint - 0.02f, Thick, next), Surface.Body, Surface.Edge);
                    mesh.Box(new(joint + 0.02f, -Thick, at), new(half, Thick, next), Surface.Body, Surface.Edge);
                }
                break;
            case Leaf.Planks:
                for (int i = -1; i <= 1; i++)
                    mesh.Box(new(half * (i * 0.667f - 0.31f), -0.1f, low), new(half * (i * 0.667f + 0.31f), 0.1f, high), Surface.Foot, Surface.Edge);
                foreach (float share in (ReadOnlySpan<float>)[0.22f, 0.74f])
                    mesh.Box(new(-half, -0.15f, low + tall * share), new(half, 0.13f, low + tall * share + 0.08f), Surface.Edge, Surface.Lid);
                break;
            case Leaf.Bars:
                for (int i = -2; i <= 2; i++) mesh.Column(4, 0.045f, low, new(half * i * 0.45f, 0), turn: 0).Up(0.045f, high, Surface.Foot);
                mesh.Box(new(-half, -0.07f, low + tall * 0.3f), new(half, 0.07f, low + tall * 0.3f + 0.07f), Surface.Edge, Surface.Edge);
                break;
            case Leaf.Net:
                for (int i = -2; i <= 2; i++)
                    mesh.Box(new(half * i * 0.48f - 0.015f, -0.02f, low), new(half * i * 0.48f + 0.015f, 0.02f, high), Surface.Edge, Surface.Edge);
                for (int i = 1, rows = Math.Max(2, (int)(tall / 0.28f)); i < rows; i++)
                    mesh.Box(new(-half, -0.02f, low + tall * i / rows), new(half, 0.02f, low + tall * i / rows + 0.03f), Surface.Edge, Surface.Edge);
                break;
            case Leaf.Cards:
                mesh.Box(new(-half + 0.03f, -0.07f, low), new(half - 0.03f, 0.07f, high), Surface.Foot, Surface.Edge);
                mesh.Front(new(0, -0.08f, (low + high) / 2), m => m.Suit("spade", 0.26f));
                break;
            case Leaf.Canes:
                foreach (float x in (ReadOnlySpan<float>)[-0.3f, 0, 0.3f])
                    mesh.Striped(new(x, 0, low), new(x, 0, high), 0.1f, Math.Max(2, (int)(tall / 0.3f)));
                break;
            case Leaf.Steel:
                mesh.Box(new(-half, -0.13f, low), new(half, 0.13f, high), Surface.Foot, Surface.Edge);
                mesh.Front(new(0, -0.14f, low), m =>
                {
                    for (int i = 0, rows = Math.Max(2, (int)(tall / 0.4f)); i < rows; i++)
                        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                        {
                            float foot = tall * (i + 0.2f) / rows, top = foot + 0.17f;
                            Vector2 tip = new(0, top), end = new(side * half * 0.72f, foot), up = new(0, 0.08f);
                            if (side > 0) m.Fill(Surface.Edge, tip, end, end + up, tip + up);
                            else m.Fill(Surface.Edge, end, tip, tip + up, end + up);
                        }
                });
                break;
            case Leaf.Score: // one all
                mesh.Box(new(-half, -0.13f, low), new(half, 0.13f, high), Surface.Foot, Surface.Edge);
                mesh.Front(new(0, -0.14f, (low + high) / 2), m =>
                {
                    foreach (float x in (ReadOnlySpan<float>)[-0.28f, 0.28f])
                        m.Fill(Surface.Edge, new(x - 0.06f, -0.26f), new(x + 0.06f, -0.26f), new(x + 0.06f, 0.26f), new(x - 0.06f, 0.26f));
                    foreach (float y in (ReadOnlySpan<float>)[-0.12f, 0.12f])
                        m.Fill(Surface.Edge, new(-0.05f, y - 0.05f), new(0.05f, y - 0.05f), new(0.05f, y + 0.05f), new(-0.05f, y + 0.05f));
                });
                break;
            case Leaf.Levels: // of an equaliser
                for (int i = 0; i < 4; i++)
                {
                    float x = half * (i - 1.5f) * 0.5f, top = high - (i * 5 % 4) * tall * 0.08f;
                    mesh.Box(new(x - 0.09f, -0.1f, low), new(x + 0.09f, 0.1f, top), Surface.Foot, Surface.Edge);
                    mesh.Front(new(x, -0.11f, low), m =>
                    {
                        for (float y = 0.08f; y < top - low - 0.06f; y += 0.2f)
                            m.Fill(Surface.Edge, new(-0.07f, y), new(0.07f, y), new(0.07f, y + 0.07f), new(-0.07f, y + 0.07f));
                    });
                }
                break;
        }
    }
}
