namespace Fivelane.Bench;

/// <summary>
/// What a run keeps in memory: thousands of pooled objects, nearly all of them parked, a few hundred meshes in sight. Some of
/// those move in every frame, as tiles and hazards do.
/// </summary>
sealed class PooledScene
{
    const int InSight = 200, Lanes = 8, Moving = 50;

    readonly List<SceneObject> objects = [];
    readonly List<Renderer> renderers = [];
    int frame;

    public PooledScene()
    {
        var path = TestPath.Build(); // for its camera and light
        foreach (var r in path.GetComponentsBelow<Renderer>()) SceneObject.Destroy(r.Object);
        Mesh[] meshes = [.. Enumerable.Range(3, 10).Select(Column)];
        Material[] materials = [.. ((string[])["Ground", "Enemy", "Transparent", "Pickup Full"]).Select(s => new Material(s))];
        var pool = new SceneObject("Pool");
        for (int i = 0; i < Objects; i++)
        {
            var o = new SceneObject("Pooled", pool);
            objects.Add(o);
            o.Transform.LocalPosition = i < InSight
                ? new Vector3(1.1f + i % Lanes * 0.4f, 2.5f + i / Lanes * 0.65f, 0) : new Vector3(-1000, -1000, 0);
            var frame = new SceneObject("Frame", o);
            Add(o, meshes[i % 10], materials[i % 4]);
            Add(frame, meshes[i % 7], materials[i % 3]);
            frame.Transform.LocalPosition = new Vector3(0, 0, -0.3f);
            // Empty nodes, of which models have many.
            new SceneObject("Mark", frame);
            if (i % 27 < 19) new SceneObject("Mark", frame);
        }
    }

    public int Objects => 2700;
    public int Nodes => objects.Sum(o => o.GetComponentsBelow<Transform>().Count);
    public int CountVisible() => renderers.Count(r => r.IsVisible);

    public void ShowFrame()
    {
        frame++;
        for (int i = 0; i < Moving; i++)
        {
            var t = objects[i * 3].Transform;
            t.LocalPosition = t.LocalPosition with { Z = -0.1f * MathF.Sin(frame * 0.1f + i) };
        }
        FrameLoop.Step(1 / 60d);
    }

    static Mesh Column(int sides)
    {
        var column = new MeshBuilder();
        column.Lathe(sides, Vector2.Zero, (0.2f, 0, new Marks(0.6f)), (0.18f, 0.25f, new Marks(1)), (0.12f, 0.3f, new Marks(1, Rim: 1)));
        return column.ToMesh("Column");
    }

    void Add(SceneObject o, Mesh mesh, Material material) =>
        renderers.Add(o.AddComponent<Renderer>(r => (r.Mesh, r.SharedMaterial) = (mesh, material)));
}
