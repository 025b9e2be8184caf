namespace Fivelane.Content;

/// <summary>Wheels that roll from side to side across the path. Every set of worlds has one of its own.</summary>
public sealed class Rollers : IModelSet
{
    public IEnumerable<Model> Models =>
    [
        Roller("Base/World/Enemies/08_enemyRoller", m => m.SpikedWheel(8)),
        Roller("Base/World/Enemies/114_Level14EnemyRoller", m => m.Ring(12, 0.17f, 6)),
        Roller("Base/World/Enemies/127_ChristmasManRoller", m => m.SpikedBall(5), "Roller"),
        Roller("Pack/World/Level25/Enemies/212_Level25_GunLun", m => m.Disc(16, 0.08f)),
        Roller("Pack/World/Level28/Enemies/246_Level28_GunLun", m => m.Ring(10, 0.2f, 0)),
        Roller("Pack/World/Level32/Enemies/279_Level32_GunLun", m => m.Gear(8)),
        Roller("Pack/World/Level34/Enemies/284_Level34_GunLun", m => m.SpikedBall(6)),
        Roller("Pack/World/Level37/Enemies/318_Level37_GunLun", m => m.Gear(12)),
        Roller("Pack/World/Level44/Enemies/382_Level44_GunLun", m => m.SpikedBall(0)),
        Roller("Pack/World/Level46/Enemies/386_Level46_GunLun", m => m.Saw(14)),
        Roller("Pack/World/Level48/Enemies/579_Level48_ClockRight", m => m.Clock()),
        Roller("Pack/World/Level50/Enemies/438_Level50_GunLun", m => m.Ring(8, 0.12f, 8)),
    ];

    /// <summary>The game slides "anim" over all lanes and rolls the wheel about the axis that lies along the path.</summary>
    static Model Roller(string path, Action<MeshBuilder> wheel, string? sound = null) => new(path, () =>
    {
        var roller = Nodes.Model(path);
        var anim = Nodes.Stand("anim", roller);
        var mesh = new MeshBuilder();
        wheel(mesh);
        var rolling = Upright.Shape("altAnim", anim, mesh.ToUprightMesh("wheel"), MaterialKind.Enemy);
        rolling.Transform.LocalPosition = new Vector3(0, Wheels.Radius, 0);
        Nodes.Shadow(anim, 0.4f, upright: true);
        Nodes.CastShadow(anim, 0.22f, 0.8f);
        Nodes.Ember(anim, upright: true, strength: 0.45f);
        _ = new SceneObject("state1", roller);
        _ = new SceneObject("state2", roller);
        if (sound is not null) Nodes.Sound(roller, sound);
        return roller;
    });
}
