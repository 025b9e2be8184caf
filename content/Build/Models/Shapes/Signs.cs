namespace Fivelane.Content;

/// <summary>Flat signs on the tiles that do something to the ball, white and slightly raised.</summary>
static class Signs
{
    const float Bevel = 0.14f;

    /// <summary>An arrowhead that points forward; its tip lies at this place.</summary>
    public static void Chevron(this MeshBuilder mesh, float tip, float half, float thickness, float low, float high, Surface? top = null)
    {
        for (int side = -1; side <= 1; side += 2)
        {
            float x = side * half, fall = half * 0.93f;
            Vector2[] arm = [new(0, tip - thickness), new(x, tip - fall - thickness), new(x, tip - fall), new(0, tip)];
            if (side < 0) Array.Reverse(arm);
            mesh.Plate(arm, low, high, Surface.Side, Surface.Rim, top ?? Surface.Sign, Bevel);
        }
    }

    /// <summary>A bar between two points on the tile.</summary>
    public static void Stroke(this MeshBuilder mesh, Vector2 from, Vector2 to, float thickness, float low, float high, Surface? top = null)
    {
        var way = Vector2.Normalize(to - from) * thickness / 2;
        var across = new Vector2(-way.Y, way.X);
        mesh.Plate([from - way - across, to + way - across, to + way + across, from - way + across], low, high, Surface.Side, Surface.Rim, top
            ?? Surface.Sign, Bevel);
    }
}
