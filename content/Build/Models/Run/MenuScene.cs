using static Fivelane.Game.Direction;

namespace Fivelane.Content;

/// <summary>The world that passes by behind the menu: its camera, the land, and a path that never ends.</summary>
public sealed class MenuScene : IModelSet
{
    /// <summary>
    /// Where the path has tiles, row by row from the ball on. The last row joins the first; the middle lanes always carry the ball.
    /// </summary>
    static readonly string[] plan =
    [
        "#####", "#####", "#####", ".####", ".####", "#####", "#####", "####.", "####.", "####.", "#####", "#####",
        "#####", ".###.", ".###.", ".####", "#####", "#####", "#####", "####.", "#####", "#####", ".####", ".####",
        ".###.", ".###.", "#####", "#####", "#####", "#####", "####.", "#####",
    ];

    static readonly (int Row, int Lane, Direction Side)[] sides = [(1, 0, Top), (0, 1, Right), (-1, 0, Bottom), (0, -1, Left)];
    static readonly (int Row, int Lane, Direction Corner)[] corners =
    [
        (1, 1, TopRight),
        (-1, 1, BottomRight),
        (-1, -1, BottomLeft),
        (1, -1, TopLeft)
    ];

    readonly Dictionary<string, Mesh> pieces = [];

    public IEnumerable<Model> Models => [new("Scenes/MenuScene", Build)];

    SceneObject Build()
    {
        var root = SceneObject.Template("MenuScene");
        var group = new SceneObject("Camera Group", root);
        var eye = new SceneObject("Main Camera", group);
        eye.Transform.LocalAngles = new Vector3(310, 0, 0);
        var camera = eye.AddComponent<Camera>();
        camera.MakeMain();
        camera.Enabled = false; // until the world has its colours

        var rows = new SceneObject("Path", root);
        for (int row = 0; row < plan.Length; row++) AddRow(new SceneObject("row", rows), row);

        var ball = new SceneObject("Ball", root);
        var body = Upright.Shape("body", ball, BallModels.Sphere("ball_menu", 14), MaterialKind.Ball);
        var ground = new SceneObject("ground", ball);
        ground.Transform.LocalPosition = new Vector3(0, 0, 0.5f);
        Nodes.Shadow(ground, 0.5f);
        Surroundings.Land(group);
        Surroundings.Horizon(group);
        Surroundings.Dust(root);
        Surroundings.SecondLine(root);
        root.AddComponent<PassingPath>(p => (p.eye, p.rows, p.ball, p.body) = (camera, rows.Transform, ball.Transform, body.Transform));
        return root;
    }

    void AddRow(SceneObject parent, int row)
    {
        parent.Transform.LocalPosition = new Vector3(0, row, 0);
        for (int lane = 0; lane < 5; lane++)
        {
            if (!Has(row, lane)) continue;
            Direction[] open = [.. sides.Where(s => !Has(row + s.Row, lane + s.Lane)).Select(s => s.Side)];
            open = [.. open, .. corners.Where(c => Has(row + c.Row, lane) && Has(row, lane + c.Lane)
                && !Has(row + c.Row, lane + c.Lane)).Select(c => c.Corner)];
            string name = "menu" + string.Concat(open.Select(side => "_" + side));
            if (!pieces.TryGetValue(name, out var mesh)) pieces[name] = mesh = new GroundMesh(open).Build().ToMesh(name);
            var tile = Upright.Shape("tile", parent, mesh, MaterialKind.General);
            tile.Transform.LocalPosition = new Vector3(lane + 0.5f, 0.5f, 0);
        }
    }

    static bool Has(int row, int lane) => lane is >= 0 and < 5 && plan[(row + plan.Length) % plan.Length][lane] == '#';
}
