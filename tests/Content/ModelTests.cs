using Fivelane.Content;

namespace Fivelane.Tests.Content;

public class ModelTests
{
    [Fact]
    public void Solids_show_their_outside_upwards()
    {
        var builder = new MeshBuilder();
        builder.Lathe(6, new Vector2(1, 2), (0.5f, 0, new Marks(1)), (0.5f, 1, new Marks(1)), (0, 2, new Marks(1)));
        builder.Lathe(4, Vector2.Zero, (0.5f, 0, new Marks(1)), (0.5f, 1, new Marks(1)));
        int mirrored = builder.Count;
        builder.Lathe(5, Vector2.Zero, (0.5f, 0, new Marks(1)), (0.2f, 1, new Marks(1)));
        builder.Move(mirrored, Matrix4x4.CreateScale(-1, 2, 1));
        builder.Move(0, Matrix4x4.CreateRotationZ(1));
        var mesh = builder.ToMesh("solid");
        Assert.Equal(-2, mesh.Centre.Z - mesh.Extent.Z, 5); // up is -z

        Vector3 At(int corner, int from = 0) => new(mesh.Corners[corner * Mesh.Stride + from], mesh.Corners[corner * Mesh.Stride + from + 1], mesh.Corners[corner * Mesh.Stride + from + 2]);
        for (int i = 0; i < mesh.Triangles.Length; i += 3)
        {
            var (a, b, c) = (mesh.Triangles[i], mesh.Triangles[i + 1], mesh.Triangles[i + 2]);
            var seenFrom = Vector3.Normalize(Vector3.Cross(At(b) - At(a), At(c) - At(a)));
            Assert.Equal(1, Vector3.Dot(seenFrom, At(a, from: 5)), 3);
        }
    }

    [Fact]
    public void Every_baked_template_can_be_read()
    {
        Assets.AddProvider(Singleton<GameSounds>.Instance);
        EngineLog.Clear();
        var trees = Directory.GetFiles(Assets.Package.Folder, "*.tree", SearchOption.AllDirectories);
        Assert.NotEmpty(trees);
        foreach (string tree in trees)
            Assert.True(Assets.Load<SceneObject>(Path.ChangeExtension(Path.GetRelativePath(Assets.Package.Folder, tree), null)) != null, tree);
        Assert.DoesNotContain(EngineLog.Lines, l => l.Level == LogLevel.Error);
    }
}
