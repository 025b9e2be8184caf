using static Fivelane.Game.MaterialKind;

namespace Fivelane.Game;

/// <summary>The textures that a theme gives to the shared materials. Several of them may be the same sheet.</summary>
public sealed class WorldTextureSet
{
    /// <summary>The materials with textures of the world, and the sheet that each is drawn from.</summary>
    public static readonly (MaterialKind Material, WorldTextureKind Sheet)[] Slots =
    [
        (BallQuad, WorldTextureKind.BallQuad), (BallTrail, WorldTextureKind.Enemy), (Pickup, WorldTextureKind.Fragile),
        (General, WorldTextureKind.General), (Fragile, WorldTextureKind.Fragile), (FragileActive, WorldTextureKind.FragileActive),
        (Mover, WorldTextureKind.Mover), (MoverAuto, WorldTextureKind.MoverAuto), (Enemy, WorldTextureKind.Enemy),
        (Laser, WorldTextureKind.Enemy), (Portal, WorldTextureKind.Enemy), (Particle, WorldTextureKind.Enemy),
        (Finish, WorldTextureKind.FragileActive), (Midground, WorldTextureKind.Fragile), (Background, WorldTextureKind.Background),
    ];

    /// <summary>By material; those that the world has no texture for stay empty.</summary>
    readonly Texture?[] textures = new Texture?[Enum.GetValues<MaterialKind>().Length];

    /// <param name="sheets">By <see cref="WorldTextureKind"/>.</param>
    public WorldTextureSet(Texture?[] sheets)
    {
        foreach (var (material, sheet) in Slots) Set(material, sheets[(int)sheet]);
    }

    public Texture? Get(MaterialKind kind) => textures[(int)kind];
    public void Set(MaterialKind kind, Texture? texture) => textures[(int)kind] = texture;
}
