namespace Fivelane.Content;

/// <summary>Spiked wheels that roll from side to side across the path.</summary>
public sealed class Rollers : IModelSet
{
    const float Radius = 0.5f;

    public IEnumerable<Model> Models => [new("Base/World/Enemies/08_enemyRoller", () => Build("08_enemyRoller", Wheel()))];

    /// <summary>The game slides "anim" over all lanes and rolls the wheel about the axis that lies along the path.</summary>
    internal static SceneObject Build(string name, Mesh wheel, string? sound = null)
    {
        var roller = SceneObject.Template(name);
        var anim = Nodes.Stand("anim", roller);
        var rolling = Upright.Shape("altAnim", anim, wheel, MaterialKind.Enemy);
        rolling.Transform.LocalPosition = new Vector3(0, Radius, 0);
        Nodes.Shadow(anim, 0.4f, upright: true);
        Nodes.Ember(anim, upright: true, strength: 0.45f);
        _ = new SceneObject("state1", roller);
        _ = new SceneObject("state2", roller);
        if (sound is not null) Nodes.Sound(roller, sound);
        return roller;
    }

    /// <summary>Around its own middle, its axle along the path.</summary>
    static Mesh Wheel()
    {
        const int spikes = 8;
        var mesh = new MeshBuilder();
        for (int side = 0; side < 2; side++)
            mesh.Put(Solids.Turned(side == 0 ? 90 : -90, 0, 0), m => m.Column(spikes, 0.36f, 0).Up(0.36f, 0.13f, Surface.Body).Up(0.31f, 0.18f, Surface.Edge).To(0.17f, Surface.Lid).Up(0.13f, 0.24f, Surface.Edge).Lid(Surface.Lid));
        for (int i = 0; i < spikes; i++)
            mesh.Put(Solids.Turned(0, 360f * i / spikes, 0), m => m.Column(4, 0.1f, 0.32f, turn: 0).Up(0.08f, 0.37f, Surface.Edge).Tip(Radius, Surface.Point));
        return mesh.ToUprightMesh("wheel");
    }
}
