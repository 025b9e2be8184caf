namespace Fivelane.Engine;

/// <summary>
/// A short path to look at, without any game: it shows that a machine draws as it should. Coloured tiles lie in the outer
/// lanes, lane 4 on the right; a ball rests in the middle, and a mark stands 19 rows ahead of it.
/// </summary>
public static class TestPath
{
    public const int Rows = 32, MarkAhead = 19;
    public static readonly Vector3 Ball = new(2.5f, 3, -0.5f);
    public static readonly Color Left = new(0.95f, 0.25f, 0.2f), Right = new(0.15f, 0.45f, 0.95f), Mark = new(1, 0.9f, 0.1f);

    public static SceneObject Build()
    {
        var root = new SceneObject("Test Path");
        var camera = new SceneObject("Camera", root).AddComponent<Camera>();
        camera.MakeMain();
        camera.Transform.LocalPosition = new Vector3(2.5f, Ball.Y - 3.5f, -4);
        camera.Transform.LocalAngles = new Vector3(310, 0, 0);
        camera.ClearColor = SceneSettings.SkyLow = new Color(0.07f, 0.72f, 0.75f);
        SceneSettings.SkyHigh = new Color(0.1f, 0.87f, 0.9f);
        SceneSettings.FogColor = new Color(0.9f, 0.75f, 0.72f);
        (SceneSettings.FogStart, SceneSettings.FogEnd) = (5, 25);

        var tile = Tile();
        var pale = Paint("Ground", "_Color", new Color(0.99f, 0.92f, 0.87f));
        var left = Paint("Ground", "_Color", Left);
        var right = Paint("Ground", "_Color", Right);
        for (int row = 0; row < Rows; row++)
            for (int lane = 0; lane < 5; lane++)
                if (lane is 0 or 4 || (row + lane) % 5 != 2)
                    Place(root, "Tile", tile, lane switch { 0 => left, 4 => right, _ => pale }, new Vector3(lane + 0.5f, row, 0));

        var ball = new MeshBuilder();
        ball.Ball(0.5f, new Marks(1));
        Place(root, "Ball", ball.ToMesh("Ball"), Paint("Gloss", "_ColorD", new Color(0.75f, 0.2f, 0.05f)), Ball);

        var mark = new MeshBuilder();
        mark.Lathe(4, Vector2.Zero, (0.5f, 0, new Marks(1)), (0.5f, 0.04f, new Marks(1)));
        var bright = Paint("Unlit", "_Color", Mark);
        bright.SetFloat("_FogShare", 0);
        Place(root, "Mark", mark.ToMesh("Mark"), bright, new Vector3(Ball.X, Ball.Y + MarkAhead, 0));
        return root;
    }

    static Mesh Tile()
    {
        var tile = new MeshBuilder();
        tile.Lathe(4, Vector2.Zero, (0.48f, -0.95f, new Marks(0.5f)), (0.48f, -0.03f, new Marks(1)));
        tile.Lathe(4, Vector2.Zero, (0.48f, -0.03f, new Marks(1, Rim: 1)), (0.42f, 0, new Marks(1, Rim: 1)));
        tile.Lathe(4, Vector2.Zero, (0.42f, 0, new Marks(1, Sheen: 1)), (0.42f, 0, new Marks(1, Sheen: 1)));
        return tile.ToMesh("Tile");
    }

    static Material Paint(string shader, string value, Color color)
    {
        var material = new Material(shader);
        material.SetColor(value, color);
        return material;
    }

    static void Place(SceneObject root, string name, Mesh mesh, Material material, Vector3 at)
    {
        var o = new SceneObject(name, root);
        o.Transform.LocalPosition = at;
        o.AddComponent<Renderer>(r => (r.Mesh, r.SharedMaterial) = (mesh, material));
    }
}
