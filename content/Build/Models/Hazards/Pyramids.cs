namespace Fivelane.Content;

/// <summary>Pyramids that leap up, grow their steps in the air and land with a shake. The middle one covers two by two tiles.</summary>
public sealed class Pyramids : IModelSet
{
    public IEnumerable<Model> Models =>
    [
        Pyramid("Base/World/Enemies/44_enemyPyramidSmall", 0.46f, 0.1875f, 3),
        Pyramid("Base/World/Enemies/45_enemyPyramidMid", 0.95f, 0.25f, 4),
        Pyramid("Base/World/Enemies/46_enemyPyramidBig", 1.45f, 0.25f, 6),
    ];

    /// <summary>Each step lifts the next by the same height; "part0" is the foot that stays.</summary>
    static Model Pyramid(string path, float half, float step, int steps) => new(path, () =>
    {
        var pyramid = Nodes.Model(path);
        Nodes.Ember(pyramid, upright: true);
        var place = new SceneObject("altAnim", pyramid);
        Nodes.Shadow(place, half, upright: true);
        var at = new SceneObject("anim", place);
        for (int i = 0; i <= steps; i++)
        {
            float wide = half * (1 - (float)i / (steps + 1));
            at = Upright.Shape("part" + i, at, Step(wide, step, i == 0, i == steps), MaterialKind.Enemy);
        }
        Nodes.Sound(pyramid, "Crusher");
        return pyramid;
    });

    static Mesh Step(float half, float height, bool isFoot, bool isTop)
    {
        float low = isFoot ? 0 : -height;
        var mesh = new MeshBuilder();
        var step = mesh.Column(4, 0, low).To(half - 0.03f, Surface.Below).Up(half, low + 0.03f, Surface.Edge)
            .Up(half, height - 0.04f, Surface.Body).Up(half - 0.035f, height, Surface.Edge);
        if (isTop) step.Tip(height + half, Surface.Point);
        else step.Lid(Surface.Lid);
        return mesh.ToUprightMesh("step");
    }
}
