/*
 * Swaps a model for the form that a theme has of it, and leaves it alone when the theme has none.
 * For takes the list kept under the model and searches it for a set that includes the theme's
 * number. Only the GeoType is exchanged, so a tile's kind and its rules are not touched by it.
 */
using static Fivelane.Game.GeoType;

namespace Fivelane.Game;

/// <summary>Models that some themes replace by their own; they look different and work alike.</summary>
static class ThemedModels
{
    /// <summary>
    /// Keyed by the plain model; each entry pairs a set of theme numbers with the model used there.
    /// Themes missing from a list are no error and get the plain model. Different models may lead
    /// to the same form: in theme 18 both Pillar and Switcher become Lv10Pillar, so the key cannot
    /// be worked out from the result. Keep a theme in one set per model, since a later set that
    /// repeats it is never reached for that theme.
    /// </summary>
    static readonly Dictionary<GeoType, (int[] Themes, GeoType Model)[]> variants = new()
    {
        [Riser] =
        [
            ([18, 19, 20, 21, 29], Lv10Riser), ([25, 26], LV14EnemyRiser), ([27, 28], Lv15Riser),
            ([50, 51, 67], EnemyLv32ColumnSlider), ([52, 53], EnemyLv34ColumnSlider),
        ],
        [TreeSmall1] = [([12, 13], Lv8TreeSmall1), ([14], Them14TreeSmall1), ([22, 23, 24], Lv11TreeSmall)],
        [TreeSmall2] = [([12, 13], Lv8TreeSmall2), ([14], Them14TreeSmall2), ([22, 23, 24], Lv11TreeSmall), ([32, 33], Lv8TreeSmall2)],
        [TreeTall] =
        [
            ([12, 13, 32, 33], Lv8TreeTall), ([14], Them14TreeTall), ([22, 23, 24], LV11TreeTall), ([25, 26], LV14EnemyBuilding),
            ([27, 28], Lv15Talltree), ([50, 51, 67], EnemyLv32LongColumnSlider), ([52, 53], EnemyLv34Tree2),
        ],
        [Floater] = [([15, 16], LV9_Floater)],
        [Crusher] = [([18, 19, 20, 21, 29], Lv10Crusher)],
        [Slasher] = [([27, 28, 32, 33], Lv15Slasher)],
        [Roller] =
        [
            ([25, 26, 30, 31], LV14EnemyRoller), ([27, 28, 32, 33], GeoType.ChristmasManRoller), ([41, 42], EnemyLv25GunLun),
            ([45, 46], EnemyLv28GunLun), ([50, 51], EnemyLv32GunLun), ([52, 53], EnemyLv34GunLun), ([55, 56, 57], EnemyLv37GunLun),
            ([62, 63], EnemyLv44GunLun), ([64, 65, 66], EnemyLv46GunLun), ([67, 68, 69, 70, 71], Enemy_579_Level48ClockRight),
            ([72, 73], EnemyLv50GunLun),
        ],
        [Pillar] =
        [
            ([12, 13, 14], Lv8Pillar), ([15, 16, 17, 37, 38, 58, 59, 64, 65, 66], Lv9Pillar),
            ([18, 19, 20, 21, 24, 29, 34, 35, 36, 47, 48, 49, 52, 53, 55, 56, 57, 74, 75], Lv10Pillar),
        ],
        [PillarLaser] =
        [
            ([15, 16, 17, 18, 19, 34, 35, 36, 37, 38, 47, 48, 49, 52, 53], Lv9PillarLaser), ([22, 23, 24], Lv11EnemyPillarLaser),
        ],
        [Switcher] =
        [
            ([12, 13, 14], Lv8Switcher), ([15, 16, 17, 37, 38, 64, 65, 66], Lv9Switcher),
            ([18, 19, 20, 21, 29, 34, 35, 36, 47, 48, 49, 52, 53, 55, 56, 57], Lv10Pillar),
        ],
        [Laser] = [([30, 31], LV17Laser)],
        [FloodLaser] = [([30, 31], LV17Laser)],
        [RadioTower] = [([25, 26], LV14RadioTower), ([27, 28], Lv15Bigtree)],
        [Shinto] =
        [
            ([2, 18, 19, 20, 21, 29], Lv10Shinto), ([12, 13], Lv8Shinto), ([14, 32, 33], Them14Shinto), ([25, 26], LV14Shinto),
            ([30, 31], LV17Shinto),
        ],
        [EnemyLv9TakeBack] = [([18, 19, 20, 21, 29, 34, 35, 36, 37, 38], EnemyLv10TakeBack)],
        [EnemyJumpLtoR1] = [([58, 59], EnemyLv40DownJumpFromL1)],
        [EnemyJumpRtoL1] = [([58, 59], EnemyLv40DownJumpFromR1)],
        [EnemyJumpFromL2] = [([58, 59], EnemyLv40DownJumpFromL2)],
        [EnemyJumpFromR2] = [([58, 59], EnemyLv40DownJumpFromR2)],
        [EnemySkeletonHand] = [([47, 48, 49], EnemyLv30SkeletonHand)],
        [EnemyBee] = [([37, 38], EnemyLv20FlyCube)],
        [EnemyDestroy3] = [([37, 38], EnemyLv20CubeDes)],
        [SuperJumper] = [([41, 42], SuperJumperFictitious)],
        [BeanLv28BouncePlate] = [([62, 63], BeanLv44BouncePlate)],
        [BeanLv28Button] = [([50, 51], BeanLv32Button)],
    };

    /// <summary>The theme's own form of a model, or the model itself.</summary>
    public static GeoType For(GeoType model, int theme)
    {
        // The first set with the theme wins, and its model is returned without being looked up
        // again. Riser in theme 26 passes over the first set, matches the second and gives
        // LV14EnemyRiser; in theme 22 no set matches and Riser itself comes back.
        if (variants.TryGetValue(model, out var forms))
            foreach (var (themes, own) in forms)
                if (Array.IndexOf(themes, theme) >= 0) return own;
        return model;
    }
}
