namespace Fivelane.Content;

/// <summary>What a figure is like; all measures are shares of its height.</summary>
readonly record struct Figure(float Height)
{
    public float Girth { get; init; } = 0.2f;
    public float Head { get; init; } = 0.15f;
    public int Sides { get; init; } = 6;
    /// <summary>0 lets the arms hang, 90 stretches them to the sides, 180 lifts them.</summary>
    public float Arms { get; init; } = 35;
    /// <summary>Height of a pointed hat; 0 for none.</summary>
    public float Hat { get; init; }
}

/// <summary>People, ghosts and puppets: a body that widens to the ground, a head with burning eyes, two arms.</summary>
static class Figures
{
    /// <summary>The figure stands on the ground and looks towards the player.</summary>
    public static void Figure(this MeshBuilder mesh, Figure like)
    {
        float size = like.Height, girth = like.Girth * size, head = like.Head * size;
        float top = size * (1 - like.Hat), neck = top - 1.9f * head, shoulder = neck - 0.05f * size;
        mesh.Column(like.Sides, girth, 0).Up(girth, 0.05f * size, Surface.Edge).Up(girth * 0.85f, shoulder * 0.6f, Surface.Foot).Up(girth * 0.75f, shoulder, Surface.Body).Tip(neck + head * 0.3f, Surface.Point);
        mesh.Column(like.Sides, head * 0.6f, neck).Up(head, neck + head * 0.7f, Surface.Body).Up(head * 0.9f, neck + head * 1.4f, Surface.Body).Up(head * 0.4f, top, Surface.Lid).Lid(Surface.Lid);
        if (like.Hat > 0) mesh.Column(like.Sides, head * 1.35f, top - head * 0.55f).Up(head * 1.3f, top - head * 0.4f, Surface.Edge).Tip(size, Surface.Point);
        for (int side = -1; side <= 1; side += 2)
        {
            mesh.Eye(new Vector3(side * head * 0.42f, -head * 0.92f, neck + head * 0.95f), head * 0.24f);
            var (sin, cos) = MathF.SinCos(like.Arms * MathF.PI / 180);
            var joint = new Vector3(side * girth * 0.7f, 0, shoulder - 0.03f * size);
            mesh.Bar(joint, joint + new Vector3(side * sin, -0.25f, -cos) * (0.33f * size), 0.05f * size, 4, Surface.Body, 0.065f * size, Surface.Edge);
        }
    }

    /// <summary>A burning slant that looks towards the player.</summary>
    public static void Eye(this MeshBuilder mesh, Vector3 at, float half)
    {
        float slant = MathF.Sign(at.X) * half * 0.5f;
        mesh.Quad(at + new Vector3(-half, 0, -half - slant), at + new Vector3(half, 0, -half + slant), at + new Vector3(half, 0, half + slant), at + new Vector3(-half, 0, half - slant), new Marks(1, Glow: 1));
    }
}
