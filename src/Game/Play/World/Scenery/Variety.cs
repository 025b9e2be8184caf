namespace Fivelane.Game;

/// <summary>
/// Lets the copies of a model differ: each shows one of its children, turned by some quarter turns. The first two may instead wear other meshes
/// for a while.
/// </summary>
public sealed class Variety : Component
{
    readonly record struct Part(Transform Node, Renderer? Renderer, Mesh? Mesh);

    Part[] parts = [];
    int chosen;
    Quaternion turned;
    bool isDressed;

    protected override void OnCreate()
    {
        parts = [.. Enumerable.Range(0, Transform.ChildCount).Select(Transform.GetChild).Select(t => new Part(t, t.GetComponent<Renderer>(), t.GetComponent<Renderer>()?.Mesh))];
        chosen = RandomSource.Ornaments.Below(parts.Length);
        turned = Angles.ToRotation(new Vector3(0, 0, 90 * RandomSource.Ornaments.Below(4)));
        Show();
    }

    /// <param name="part">0 or 1.</param>
    /// <param name="mesh">Null leaves the part out.</param>
    /// <param name="place">Beside the piece's own place.</param>
    public void Wear(int part, Mesh? mesh, Vector3 place)
    {
        if (part >= parts.Length) return;
        if (!isDressed)
            foreach (var p in parts) p.Node.Object.SetActive(false);
        isDressed = true;
        var (node, renderer, _) = parts[part];
        node.Object.SetActive(mesh is not null);
        if (mesh is null || renderer is null) return;
        (renderer.Mesh, node.LocalPosition, node.LocalRotation) = (mesh, place, Quaternion.Identity);
    }

    public void Undress()
    {
        if (isDressed) Show();
    }

    void Show()
    {
        isDressed = false;
        for (int i = 0; i < parts.Length; i++)
        {
            var (node, renderer, mesh) = parts[i];
            node.Object.SetActive(i == chosen);
            (node.LocalPosition, node.LocalRotation) = (Vector3.Zero, turned);
            if (renderer is not null) renderer.Mesh = mesh;
        }
    }
}
