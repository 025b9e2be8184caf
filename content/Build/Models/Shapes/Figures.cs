namespace Fivelane.Content;

enum Torso { Coat, Robe, Sheet, Balls, Bones, Box, Wraps }

/// <summary>People, ghosts, puppets and robots: a body between two heights, with a head that looks towards the player.</summary>
readonly record struct Figure(float Low, float High)
{
    public Torso Torso { get; init; }
    public Hat Hat { get; init; }
    public Tool Tool { get; init; }
    public Face Face { get; init; } = Face.Slant;

    /// <summary>Half its width at the widest point.</summary>
    public float Girth { get; init; } = 0.34f;

    /// <summary>Radius of its head; 0 for one that suits its height.</summary>
    public float Head { get; init; }

    /// <summary>0 lets the arms hang, 90 stretches them to the sides, 180 lifts them; less than 0 for none.</summary>
    public float Arms { get; init; } = 35;

    /// <summary>How far the arms reach towards the player.</summary>
    public float Grasp { get; init; } = 0.25f;
}

static class Figures
{
    const int Sides = 8;

    public static void Figure(this MeshBuilder mesh, Figure like)
    {
        float size = like.High - like.Low, head = like.Head > 0 ? like.Head
            : 0.19f + 0.045f * size, hat = Attire.HeightOf(like.Hat) * MathF.Min(1, size / 1.7f);
        float crown = like.High - hat, chin = crown - 1.75f * head, shoulder = chin - 0.06f - 0.04f * size;
        DrawTorso(mesh, like, shoulder, chin);
        if (like.Torso == Torso.Sheet) mesh.Front(new(0, -like.Girth * 0.78f, crown - 0.95f * head), m => m.Face(like.Face, head * 1.15f), 14);
        else
        {
            bool isBox = like.Torso == Torso.Box;
            mesh.Column(isBox ? 4 : Sides, head * 0.66f, chin).Up(head, chin + head * 0.6f, Surface.Body)
                .Up(head * 0.97f, chin + head * 1.15f, Surface.Body).Up(head * 0.62f, crown, Surface.Point).Lid(Surface.Lid);
            mesh.Front(new(0, -head * (isBox ? 1.02f : 0.95f), chin + head * 0.9f), m => m.Face(like.Face, head), 8);
        }
        mesh.Wear(like.Hat, head, crown, like.High);
        if (like.Arms >= 0) DrawArms(mesh, like, shoulder, size);
    }

    /// <summary>Reaches up out of the ground.</summary>
    public static void Hand(this MeshBuilder mesh, float low, float high)
    {
        float size = high - low, palm = low + size * 0.36f, knuckles = low + size * 0.62f;
        mesh.Column(6, 0.3f, low).Up(0.26f, low + 0.07f, Surface.Edge).Up(0.15f, palm, Surface.Foot);
        mesh.Box(new(-0.23f, -0.1f, palm - 0.06f), new(0.23f, 0.1f, knuckles), Surface.Body, Surface.Edge);
        for (int i = 0; i < 4; i++)
        {
            float x = (i - 1.5f) * 0.125f, tip = high - 0.05f * MathF.Abs(i - 1.3f);
            Vector3 joint = new(x * 1.35f, -0.02f, knuckles + (tip - knuckles) * 0.55f);
            mesh.Bar(new(x, 0, knuckles - 0.02f), joint, 0.055f, 4, Surface.Body);
            mesh.Bar(joint, new(x * 1.5f, -0.17f, tip), 0.055f, 4, Surface.Edge, 0.03f);
        }
        mesh.Bar(new(0.2f, 0, palm), new(0.4f, -0.08f, palm + size * 0.16f), 0.06f, 4, Surface.Body, 0.045f);
        mesh.Bar(new(0.4f, -0.08f, palm + size * 0.16f), new(0.4f, -0.16f, palm + size * 0.32f), 0.05f, 4, Surface.Edge, 0.03f);
    }

    /// <summary>A burning slant that looks towards the player.</summary>
    public static void Eye(this MeshBuilder mesh, Vector3 at, float half)
    {
        float slant = MathF.Sign(at.X) * half * 0.5f;
        mesh.Quad(at + new Vector3(-half, 0, -half - slant), at + new Vector3(half, 0, -half + slant),
            at + new Vector3(half, 0, half + slant), at + new Vector3(-half, 0, half - slant), new Marks(1, Glow: 1));
    }

    static void DrawTorso(MeshBuilder mesh, Figure like, float shoulder, float chin)
    {
        float low = like.Low, girth = like.Girth, tall = shoulder - low;
        switch (like.Torso)
        {
            case Torso.Coat: // with a belt
                mesh.Column(Sides, girth * 0.8f, low)
                    .Up(girth * 0.98f, low + tall * 0.42f, Surface.Foot).Up(girth, low + tall * 0.42f + 0.07f, Surface.Edge)
                    .Up(girth * 0.78f, shoulder, Surface.Body).Tip(chin + 0.12f, Surface.Point);
                break;
            case Torso.Robe:
                mesh.Column(Sides, girth, low).Up(girth, low + 0.07f, Surface.Edge)
                    .Up(girth * 0.6f, shoulder, Surface.Foot).Tip(chin + 0.12f, Surface.Point);
                break;
            case Torso.Sheet: // hangs in folds from the head
                float top = like.High - Attire.HeightOf(like.Hat), neck = top - MathF.Min(0.5f, (top - low) * 0.45f);
                for (int i = 0; i < Sides; i += 2)
                    mesh.Put(Solids.Turned(0, 0, 360f * i / Sides),
                        m => m.Column(4, 0.06f, low, new(girth * 0.86f, 0)).Up(0.14f, low + 0.2f, Surface.Edge));
                mesh.Column(Sides, girth, low + 0.1f).Up(girth * 0.86f, neck, Surface.Foot).Up(girth * 0.8f, neck + (top - neck) * 0.5f, Surface.Body)
                    .Up(girth * 0.45f, top, Surface.Point).Lid(Surface.Lid);
                break;
            case Torso.Balls:
                int count = Math.Max(1, (int)MathF.Round(tall / 0.72f));
                float step = (chin + 0.1f - low) / count;
                for (int i = 0; i < count; i++)
                    mesh.Boulder(new(0, 0, low + (i + 0.5f) * step), MathF.Min(step * 0.62f, girth * (1.12f - 0.12f * i)), Sides);
                break;
            case Torso.Bones:
                if (tall > 1)
                    foreach (float x in (ReadOnlySpan<float>)[-0.14f, 0.14f])
                        mesh.Bar(new(x * 1.4f, -0.03f, low), new(x, 0, low + tall * 0.34f), 0.07f, 4, Surface.Edge, 0.05f);
                mesh.Column(4, 0.06f, tall > 1 ? low + tall * 0.3f : low).Up(0.05f, chin, Surface.Body);
                mesh.Column(6, girth * 0.5f, low + tall * 0.3f).Up(girth * 0.68f, low + tall * 0.3f + 0.08f, Surface.Edge)
                    .Up(0.06f, low + tall * 0.3f + 0.14f, Surface.Lid);
                for (int i = 0; i < 3; i++)
                {
                    float rib = shoulder - 0.02f - i * MathF.Min(0.2f, tall * 0.18f);
                    mesh.Column(6, girth * (0.82f - 0.1f * i), rib - 0.08f).Up(girth * (0.86f - 0.1f * i), rib, Surface.Edge).To(0.08f, Surface.Lid);
                }
                break;
            case Torso.Box:
                foreach (float x in (ReadOnlySpan<float>)[-0.17f, 0.17f])
                    mesh.Column(4, 0.13f, low, new(x, 0)).Up(0.11f, low + tall * 0.32f, Surface.Foot);
                mesh.Box(new(-girth, -0.22f, low + tall * 0.3f), new(girth, 0.22f, shoulder), Surface.Body, Surface.Edge);
                mesh.Column(4, 0.1f, shoulder).Up(0.1f, chin + 0.02f, Surface.Body);
                break;
            case Torso.Wraps: // bandages
                var wrap = mesh.Column(Sides, girth * 0.7f, low);
                int turns = Math.Max(2, (int)(tall / 0.3f));
                for (int i = 1; i <= turns; i++)
                {
                    float height = low + tall * i / turns, wide = girth * (0.72f + 0.25f * MathF.Sin(MathF.PI * i / turns));
                    wrap = wrap.Up(wide, height - 0.05f, Surface.Foot).Up(wide * 0.96f, height, Surface.Edge);
                }
                wrap.Tip(chin + 0.12f, Surface.Point);
                break;
        }
    }

    static void DrawArms(MeshBuilder mesh, Figure like, float shoulder, float size)
    {
        var (sin, cos) = MathF.SinCos(like.Arms * MathF.PI / 180);
        float length = MathF.Min(0.2f + 0.12f * MathF.Min(size, 1.8f), (0.5f - like.Girth * 0.62f) / MathF.Max(0.1f, sin)); // stays over its cell
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            var joint = new Vector3(side * like.Girth * 0.62f, 0, shoulder - 0.04f);
            var hand = joint + new Vector3(side * sin, -like.Grasp, -cos) * length;
            mesh.Bar(joint, hand, 0.06f, 4, Surface.Body, 0.075f, Surface.Edge);
            if (side > 0) mesh.Hold(like.Tool, hand, like.Low, like.High);
        }
    }
}
