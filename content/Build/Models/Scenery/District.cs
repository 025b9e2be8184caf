namespace Fivelane.Content;

enum Roof { Flat, Bowl, Pyramid, Dome, Spire }

/// <summary>What a kind of scenery is built like.</summary>
/// <param name="Shafts">Smallest number in a group; a group may have two more.</param>
/// <param name="Widest">Half width of the largest shaft.</param>
/// <param name="Reach">How far the others stand from the middle.</param>
/// <param name="Fall">How much lower than the highest one they may be.</param>
readonly record struct District(int Sides, int Terraces, Roof Roof, int Shafts, float Widest = 1.35f, float Reach = 4.2f, float Fall = 3.4f)
{
    /// <summary>Below this everything is lost in the mist.</summary>
    const float Depth = 8.6f;

    /// <summary>A group of terraced shafts; the highest top lies at the node.</summary>
    public Mesh Build(int seed)
    {
        var mesh = new MeshBuilder();
        var random = new RandomSource(seed);
        Shaft(mesh, random, default, Widest, 0);
        int others = Shafts - 1 + random.Below(3);
        for (int i = 0; i < others; i++)
        {
            var (sin, cos) = MathF.SinCos((i + Between(random, 0.2f, 0.8f)) * MathF.Tau / others);
            Shaft(mesh, random, new Vector2(cos, sin) * Between(random, Reach * 0.5f, Reach),
                Widest * Between(random, 0.38f, 0.78f), -Between(random, 0.4f, Fall));
        }
        return mesh.ToMesh("shafts");
    }

    /// <summary>Every terrace is half as wide and half as high as the one below it.</summary>
    void Shaft(MeshBuilder mesh, RandomSource random, Vector2 place, float half, float top)
    {
        float height = Widest * 0.75f, level = top - height * (1 - MathF.Pow(0.5f, Terraces - 1)) * 1.2f;
        float turn = Sides == 4 ? 0.5f : random.NextUnit();
        var shaft = mesh.Column(Sides, half, -Depth, place, turn);
        for (int terrace = 0; terrace < Terraces; terrace++)
        {
            float bevel = MathF.Min(0.1f, half * 0.12f);
            shaft = shaft.Up(half, level - bevel, Surface.Shaft).Up(half - bevel, level, Surface.Cornice);
            if (terrace == Terraces - 1 || half < 0.35f) break;
            shaft.Lid(Surface.Roof);
            float inner = half * Between(random, 0.55f, 0.68f), room = (half - inner) * 0.5f;
            place += new Vector2(Between(random, -room, room), Between(random, -room, room));
            shaft = mesh.Column(Sides, inner, level, place, turn);
            half = inner;
            height *= 0.5f;
            level += height * 1.2f;
        }
        Crown(shaft, half);
    }

    void Crown(Column top, float half)
    {
        switch (Roof)
        {
            case Roof.Bowl:
                top.To(half * 0.62f, Surface.Roof).Up(half * 0.55f, top.Height - half * 0.25f, Surface.Cornice).Lid(Surface.Roof.Shaded(0.85f));
                break;
            case Roof.Pyramid: top.Tip(top.Height + half * 0.9f, Surface.Roof); break;
            case Roof.Dome:
                top.Up(half * 0.72f, top.Height + half * 0.5f, Surface.Roof)
                    .Up(half * 0.3f, top.Height + half * 0.78f, Surface.Roof).Tip(top.Height + half * 0.85f, Surface.Roof);
                break;
            case Roof.Spire:
                top.To(half * 0.4f, Surface.Roof).Up(half * 0.3f, top.Height + half * 0.5f, Surface.Shaft)
                    .Tip(top.Height + half * 2.6f, Surface.Cornice);
                break;
            default: top.Lid(Surface.Roof); break;
        }
    }

    static float Between(RandomSource random, float low, float high) => low + (high - low) * random.NextUnit();
}
