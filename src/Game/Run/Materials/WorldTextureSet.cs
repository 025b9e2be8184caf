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

    readonly Texture?[] textures;

    /// <param name="sheets">By <see cref="WorldTextureKind"/>.</param>
    public WorldTextureSet(Texture?[] sheets) => textures = Array.ConvertAll(Slots, s => sheets[(int)s.Sheet]);

    /// <summary>Null for a material without textures of the world.</summary>
    public Texture? Get(MaterialKind kind) => SlotOf(kind) is >= 0 and var slot ? textures[slot] : null;

    public void Set(MaterialKind kind, Texture? texture)
    {
        if (SlotOf(kind) is >= 0 and var slot) textures[slot] = texture;
    }

    static int SlotOf(MaterialKind kind) => Array.FindIndex(Slots, s => s.Material == kind);
}
