namespace Fivelane.Game;

// Props of the themed worlds that need more than a player of clips.
public sealed partial class Tile
{
    static void BrickParts(Tile tile, SceneRefs refs)
    {
        if (tile.GeoTransform != null) tile.GeoTransform.WorldAngles = Vector3.Zero;
        TileClipParts(tile, refs);
        refs.Part1Animation?.Sample();
    }

    static void BlockParts(Tile tile, SceneRefs refs)
    {
        if (tile.GeoTransform != null) tile.AdditionTransform!.LocalAngles = -tile.GeoTransform!.WorldAngles; // upright on turned ground
        TileClipParts(tile, refs);
    }

    static void TileClipParts(Tile tile, SceneRefs refs) =>
        (tile.newAnimTrasFromAnimation, tile.TileParticle) = (refs.Part1Animation, refs.TileParticles);

    static void ExtendTileParts(Tile tile, SceneRefs refs)
    {
        tile.newAnimTrasFromAnimation = refs.Part1Animation;
        refs.Part1Animation?.Play("0");
        tile.extendPartices = refs.ExtendParticles;
        var colour = LevelDesigner.CurrentRules.ExtendTileColor;
        foreach (var node in refs.ExtendParticles)
        {
            if (node.GetComponent<ParticleSystem>() is { } effect) effect.StartColor = colour;
            node.Object.SetActive(false);
        }
    }

    /// <summary>One model serves both sides.</summary>
    static void MirroredParts(Tile tile, SceneRefs refs)
    {
        ClipParts(tile, refs);
        tile.AdditionTransform!.LocalScale = new Vector3(tile.TypeVal == TileVal.Enemy_644_Level52_YanjinrenRight ? -1 : 1, 1, 1);
    }

    static void EffectParts(Tile tile, SceneRefs refs)
    {
        tile.TurnAddition(0, 0, 0);
        tile.AnimParticleSystem = refs.AnimParticles;
        refs.AnimParticles?.Object.SetActive(false);
    }

    static void LaneLaserParts(Tile tile, SceneRefs refs)
    {
        EffectParts(tile, refs);
        if (refs.Anim is { } emitter) emitter.WorldAngles = new Vector3(0, 0, 90);
        tile.AltAnimTransform = refs.AltAnim;
    }

    static void ClipAndEffectParts(Tile tile, SceneRefs refs)
    {
        EffectParts(tile, refs);
        tile.newAnimTrasFromAnimation = refs.Part1Animation;
    }

    static void TileEffectParts(Tile tile, SceneRefs refs)
    {
        tile.TurnAddition(0, 0, 0);
        tile.TileParticle = refs.TileParticles;
    }

    static void FireworkParts(Tile tile, SceneRefs refs)
    {
        tile.TurnAddition(0, 0, 0);
        tile.AnimParticleSystem = refs.AnimParticles;
    }

    static void MovedParts(Tile tile, SceneRefs refs) => tile.AnimTransform = refs.Anim;

    static void FallingGroundParts(Tile tile, SceneRefs refs)
    {
        tile.AnimTransform = refs.Anim;
        if (tile.TypeVal == TileVal.Second_EnemyFloaterAirFallGround) tile.AdditionTransform!.LocalPosition = secondFloorOffset;
    }

    static void TakeBackParts(Tile tile, SceneRefs refs)
    {
        tile.AnimTransform = refs.Anim;
        tile.AdditionTransform!.LocalPosition = new Vector3(0, 0, -1);
    }

    static void RoadParts(Tile tile, SceneRefs refs) => tile.AnimTransform = refs.Parts[0];

    static void ClownParts(Tile tile, SceneRefs refs) => (tile.AnimTransform, tile.AltAnimTransform) = (refs.Anim, refs.AltAnim);

    static void CornerParts(Tile tile, SceneRefs refs) => tile.AltAnimTransform = refs.AltAnim;

    static void TeleportParts(Tile tile, SceneRefs refs)
    {
        tile.AdditionTransform!.LocalPosition = new Vector3(0, 0, -0.6f);
        tile.AdditionTransform.Find("state01")!.LocalPosition = Vector3.Zero;
        tile.TurnAddition(90, 0, 0);
    }

    /// <summary>Burns blue in one theme and red in the others.</summary>
    static void FirePlaceParts(Tile tile, SceneRefs refs)
    {
        tile.TurnAddition(0, 180, 180);
        bool blue = LevelDesigner.CurrentRules.FireIsBlue;
        tile.AdditionTransform!.Find("state01/blue_fire")!.Object.SetActive(blue);
        tile.AdditionTransform.Find("state01/red_fire")!.Object.SetActive(!blue);
    }

    static void BackPlateParts(Tile tile, SceneRefs refs)
    {
        tile.TurnAddition(-90, 0, 0);
        SpareEffect(tile, "state01/level_30_fantanban/tx_back/lizi");
    }

    static void JumpPlateParts(Tile tile, SceneRefs refs) => SpareEffect(tile, "state01/jiduan/lizi");

    /// <summary>Only strong devices show it.</summary>
    static void SpareEffect(Tile tile, string path)
    {
        if (!DeviceQualityChecker.QualityIsHigh) tile.AdditionTransform!.Find(path)!.Object.SetActive(false);
    }
}
