namespace Fivelane.Content;

/// <summary>The cities in the mist far below the path. Every kind has a few groups of buildings, and each copy shows one of them.</summary>
public sealed class MidgroundModels : IModelSet
{
    const int Groups = 4;

    public IEnumerable<Model> Models =>
    [
        Scenery("midground1a", new(4, 3, Roof.Flat, 5)),
        Scenery("midground2a", new(4, 2, Roof.Bowl, 5, Widest: 1.2f)),
        Scenery("midground3L", new(6, 2, Roof.Flat, 4, Widest: 1, Reach: 3)),
        Scenery("midground3R", new(6, 2, Roof.Pyramid, 4, Widest: 1, Reach: 3)),
        Scenery("midground4L", new(8, 2, Roof.Flat, 4, Widest: 1.8f, Reach: 4.6f)),
        Scenery("midground4R", new(8, 2, Roof.Dome, 4, Widest: 1.7f, Reach: 4.6f)),
        Scenery("midground5", new(4, 2, Roof.Spire, 6, Widest: 0.95f, Fall: 2.4f)),
        Scenery("midground8L", new(4, 4, Roof.Flat, 4, Widest: 1.6f)),
        Scenery("midground8R", new(4, 4, Roof.Pyramid, 4, Widest: 1.6f)),
        Scenery("midground9", new(4, 3, Roof.Pyramid, 5, Widest: 1.3f)),
        Scenery("midground10L", new(4, 5, Roof.Pyramid, 3, Widest: 1.9f)),
        Scenery("midground10R", new(4, 5, Roof.Flat, 3, Widest: 1.9f)),
        Scenery("midground11L", new(3, 2, Roof.Spire, 6, Widest: 1.1f)),
        Scenery("midground11R", new(3, 2, Roof.Pyramid, 6, Widest: 1.1f)),
        Scenery("midground12L", new(8, 2, Roof.Dome, 5, Widest: 1.2f)),
        Scenery("midground12R", new(6, 3, Roof.Spire, 5, Widest: 1.2f)),
        Scenery("midground13L", new(6, 3, Roof.Flat, 5, Widest: 1.25f)),
        Scenery("midground13R", new(6, 3, Roof.Bowl, 5, Widest: 1.25f)),
        Scenery("midground14L", new(5, 3, Roof.Spire, 5, Widest: 1.4f)),
        Scenery("midground15L", new(4, 2, Roof.Spire, 5, Widest: 1.2f)),
        Scenery("midground16", new(4, 3, Roof.Bowl, 5)),
        Scenery("midground19", new(6, 3, Roof.Dome, 5, Widest: 1.3f)),
    ];

    static Model Scenery(string name, District district) => new("Base/World/Midground/" + name, () =>
    {
        var scenery = SceneObject.Template(name);
        scenery.AddComponent<Variety>();
        for (int i = 0; i < Groups; i++) Upright.Shape("group" + i, scenery, district.Build(i * 7 + 5), MaterialKind.Midground);
        return scenery;
    });
}
