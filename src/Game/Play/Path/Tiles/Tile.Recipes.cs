using static Fivelane.Game.TileAnimType;

namespace Fivelane.Game;

public sealed partial class Tile
{
    /// <summary>Stores the parts of the displayed model that the tile's animator needs, and puts them into their rest pose.</summary>
    delegate void Recipe(Tile tile, SceneRefs refs);

    /// <summary>Which recipe each animation takes. What is not named here is a prop that plays clips.</summary>
    static readonly Dictionary<TileAnimType, Recipe> recipes = new()
    {
        // ground that moves itself
        [MoveJumpLeft] = Nothing, [MoveJumpRight] = Nothing, [Rotation] = Nothing, [Slider] = Nothing,
        [GroundTileLeft] = Nothing, [GroundTileRight] = Nothing, [GroundTileBefore] = Nothing, [GroundTileAfter] = Nothing,

        // classic hazards and scenery
        [Riser] = RiserParts, [RiserSlider] = RiserParts, [TileAnimType.Tree] = RiserParts, [TreeSlider] = RiserParts,
        [Crusher] = CrusherParts,
        [BinaryHammer] = SwingingParts, [Spotlight] = SwingingParts, [SpotlightSlider] = SwingingParts,
        [BinarySlasher] = SlasherParts, [BinarySlasherMini] = SlasherParts,
        [Roller] = RollerParts, [ChristmasManRoller] = RollerParts,
        [Wyrm] = WyrmParts,
        [Floater] = FloaterParts,
        [Tower] = TowerParts, [TowerSlider] = TowerParts,
        [Building] = BuildingParts, [BuildingSlider] = BuildingParts,
        [Tesla] = TeslaParts, [TeslaSlider] = TeslaParts,
        [PalmTree] = PalmTreeParts, [PalmTreeSlider] = PalmTreeParts,
        [Pyramid] = PyramidParts, [PyramidSlider] = PyramidParts,
        [Pillar] = PillarParts, [PillarSlider] = PillarParts, [LeaningGeneralCube3] = PillarParts,
        [Laser] = LaserParts, [LaserSlider] = LaserParts, [FloodLaser] = FloodLaserParts, [FloodLaserSlider] = FloodLaserParts,
        [TileAnimType.Pickup] = PickupParts, [PickupFloater] = PickupParts, [PickupSlider] = PickupParts,
        [Star] = PickupParts, [StarFloater] = PickupParts, [StarSlider] = PickupParts, [PickupAirBig] = AirPickupParts,
        [Turbine] = TurbineParts, [TurbineSlider] = TurbineParts,
        [RadioTower] = RadioTowerParts, [Turret] = TurretParts, [Switcher] = SwitcherParts,
        [ShintoRise] = GateParts, [ShintoFall] = GateParts,

        // props that play clips in a pose of their own
        [BrickDownOneLine01] = BrickParts, [BrickDownOneLine02] = BrickParts, [BrickDownOneLine03] = BrickParts, [BrickDownOneLine04] = BrickParts,
        [BrickDownOneLine05] = BrickParts, [BrickDownOneLine06] = BrickParts, [BrickDownOneLine07] = BrickParts, [BrickDownOneLine08] = BrickParts,
        [EnemyDestroyUp] = BrickParts, [EnemyDestroyMove] = BrickParts,
        [OneBlockInToOffD] = BlockParts, [OneBlockInToOff] = BlockParts, [OneBlockOffToInD] = BlockParts,
        [EnemyRotateFourBlock] = Clips(90, 180), [EnemySnakerLeftMove] = Clips(90, 180), [EnemySnakerRightMove] = Clips(90, 180),
        [EnemyPanda] = Clips(90, 180), [EnemyVerticalCannon] = Clips(-90, 0),
        [EnemyRetroSnaker01] = Clips(90, 180, 0.005f),
        [EnemyRetroSnaker02] = Clips(90, 180, 0.001f), [EnemySnakerWallRight] = Clips(90, 180, 0.001f),
        [EnemySnakerWallLeft] = Clips(90, 180, 0.001f),
        [EnemySnakerFrontMove] = Clips(90, 180, 0.001f), [EnemySnakerCoiled01] = Clips(90, 180, 0.001f),
        [TurnTileCenter] = ClipsFrom("center_s"), [TurnTileLeft1] = ClipsFrom("left1_s"), [TurnTileLeft2] = ClipsFrom("left2_s"),
        [TurnTileRight1] = ClipsFrom("right1_s"), [TurnTileRight2] = ClipsFrom("right2_s"),
        [EnemyExtendTile] = ExtendTileParts,
        [Enemy_645_Level52_YanjinrenLeft] = MirroredParts,

        // props with an effect
        [EnemyLaser] = EffectParts, [EnemyRedLaserH] = LaneLaserParts, [EnemyGreenLaserH] = LaneLaserParts,
        [EnemyBatSwarm] = TileEffectParts, [Fireworks] = TileEffectParts, [ParticlesLv44Lihua] = FireworkParts,
        [EnemyLv42Door] = ClipAndEffectParts, [Bean_603_Level50_PipeIn] = ClipAndEffectParts, [Enemy_647_Level52_lazhu] = ClipAndEffectParts,

        // props that the animator moves
        [EnemyFloaterAirFallGround] = FallingGroundParts, [EnemyLv42Circle] = MovedParts, [EnemyLv25Gyroscope] = MovedParts,
        [EnemyLv9TakeBack] = TakeBackParts, [RoadUp] = RoadParts, [BeanLv42ClownDown] = ClownParts,
        [EnemyLv44_RightBottom] = CornerParts, [EnemyLv44_LeftBottom] = CornerParts, [EnemyLv44_RightTop] = CornerParts,
        [EnemyLv44_LeftTop] = CornerParts,

        // models that are only turned upright
        [SuperJumper] = Turned(0, 0, 0), [EnemeyLaserBlock] = Turned(-90, 0, 0),
        [BigBean] = Turned(90, 180, 0), [BeanLv40ShowButton] = Turned(90, 180, 0), [BeanLv44ShootBall] = Turned(90, 180, 0),
        [EnemyLv32HorizontalLever] = Turned(90, 180, 0), [EnemyLv32VerticalLever] = Turned(0, -90, 90), [EnemyLv28NetDie] = Turned(90, -180, 0),
        [EnemyLv34Snow] = Turned(0, 0, 180), [BeanLv32StartReverse] = Turned(0, 0, 180), [BeanLv32EndReverse] = Turned(0, 0, 180),
        [BackwardQueryLv26shangpoLeft] = Turned(0, 180, 0), [BeanLv28BouncePlate] = Turned(0, 180, 0),
        [BackwardQueryLv26shangpoRight] = Turned(0, 180, 180),
        [EnemyLv26FirePlace] = FirePlaceParts, [BeanBack6Tile] = BackPlateParts, [BeanJump10Tile] = JumpPlateParts,
        [BeanDouableJumpTile] = Nothing,
        [BackwardQueryLv26shunyiStart] = TeleportParts, [BackwardQueryLv26shunyiEnd] = TeleportParts,
    };

    /// <summary>Kinds that no displayed tile should have: they are what a tile turns into later, or have no model.</summary>
    static readonly HashSet<TileAnimType> undisplayed =
    [
        TileAnimType.Jump, CrusherFaller, PickupCollect, StarCollect, Speeder, Save, Mover, Faller, EnemyCubeTurn, EnemyLv20FlyCube, BeanLv28Net,
        BeanLv32Button, BeanLv34FatherChristmaShow, BeanLv34FatherChristmaHide, EnemyLv37GunLun, BeanLv40HideButton, Null,
    ];

    static Recipe? RecipeOf(TileAnimType type) => recipes.TryGetValue(type, out var recipe) ? recipe : undisplayed.Contains(type) ? null : ClipParts;

    static void Nothing(Tile tile, SceneRefs refs) { }

    static Recipe Turned(float x, float y, float z) => (tile, _) => tile.TurnAddition(x, y, z);

    /// <summary>In the axes of the path, whichever way the ground is turned; everything else is up to the clip.</summary>
    static void ClipParts(Tile tile, SceneRefs refs)
    {
        tile.TurnAddition(0, 0, 0);
        tile.newAnimTrasFromAnimation = refs.Part1Animation;
    }

    static Recipe Clips(float x, float y, float sunk = 0) => (tile, refs) =>
    {
        tile.TurnAddition(x, y, 0);
        tile.AdditionTransform!.LocalPosition = new Vector3(0, 0, sunk); // models that share a cell must not flicker
        tile.newAnimTrasFromAnimation = refs.Part1Animation;
    };

    static Recipe ClipsFrom(string clip) => (tile, refs) =>
    {
        ClipParts(tile, refs);
        refs.Part1Animation?.Play(clip);
    };

    void TurnAddition(float x, float y, float z) => AdditionTransform!.WorldAngles = new Vector3(x, y, z);
}
