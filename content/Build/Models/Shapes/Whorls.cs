namespace Fivelane.Content;

/// <summary>What the storeys of a tree or a tower look like.</summary>
enum WhorlShape { Fir, Roof, Saucer, Collar, Block }

/// <summary>
/// Storeys that telescope. Each stands on a piece of stem long enough for what lifts it, and folded they lie inside each other.
/// </summary>
static class Whorls
{
    public static Mesh Whorl(WhorlShape shape, int sides, float wide, float stem, float lift, float turn)
    {
        var mesh = new MeshBuilder();
        mesh.Column(sides, stem, -lift - 0.12f).Up(stem, 0.02f, Surface.Body);
        switch (shape)
        {
            case WhorlShape.Fir:
                mesh.Column(sides, 0.05f, 0.04f, turn: turn).Up(wide, -0.02f, Surface.Hem)
                    .Up(wide * 0.88f, 0.045f, Surface.Edge).Tip(0.1f + wide * 0.85f, Surface.Point);
                break;
            case WhorlShape.Roof: // turned-up eaves, as on a pagoda
                mesh.Column(4, stem, -0.05f).Up(wide, 0.02f, Surface.Hem).Up(wide * 0.98f, 0.07f, Surface.Edge)
                    .Up(wide * 0.62f, 0.06f, Surface.Lid).Up(wide * 0.45f, 0.17f, Surface.Point).Lid(Surface.Lid);
                break;
            case WhorlShape.Saucer:
                mesh.Column(8, stem, -0.03f).Up(wide, 0.04f, Surface.Hem).Up(wide * 0.92f, 0.09f, Surface.Edge)
                    .Up(wide * 0.4f, 0.17f, Surface.Point).Lid(Surface.Lid);
                break;
            case WhorlShape.Collar:
                mesh.Column(sides, wide, -0.14f, turn: turn).Up(wide, 0, Surface.Foot).Up(wide * 0.9f, 0.04f, Surface.Edge).Tip(0.12f, Surface.Point);
                break;
            case WhorlShape.Block:
                mesh.Column(sides, wide, -lift - 0.02f).Up(wide, -0.04f, Surface.Body).Up(wide - 0.04f, 0.01f, Surface.Edge).Lid(Surface.Lid);
                break;
        }
        return mesh.ToUprightMesh("whorl");
    }
}
