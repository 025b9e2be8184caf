namespace Fivelane.Tests;

/// <summary>Builds small trees for a test and takes them away afterwards.</summary>
public abstract class TestScene : IDisposable
{
    readonly HashSet<SceneObject> before = [.. Scene.Roots];

    public void Dispose()
    {
        foreach (var root in Scene.Roots.ToArray())
            if (!before.Contains(root)) SceneObject.Destroy(root);
        FrameLoop.Step(0);
        GC.SuppressFinalize(this);
    }

    /// <summary>An object with others below it; "a/b" stands below "a", which is made when needed.</summary>
    protected static Transform Tree(string name, params string[] paths)
    {
        var root = new SceneObject(name);
        foreach (string path in paths)
        {
            var at = root;
            foreach (string step in path.Split('/')) at = at.Child(step) ?? new SceneObject(step, at);
        }
        return root.Transform;
    }

    protected static string[] Names(IEnumerable<Transform>? found) => [.. (found ?? []).Select(t => t.Name)];

    protected static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-4f, $"{actual} is not {expected}");
}
