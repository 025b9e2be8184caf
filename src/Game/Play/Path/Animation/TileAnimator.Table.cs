using static Fivelane.Game.TileAnimType;

namespace Fivelane.Game;

public static partial class TileAnimator
{
    // Stands before the table, which uses it.
    static readonly ClipImpact ground = new(3, 0.4f, HasSound: true, WithEffect: false);

    /// <summary>What runs for each animation. Kinds that are missing here stand still.</summary>
    static readonly Dictionary<TileAnimType, Animator> table = new()
    {
        // jumps
        [Jump] = AnimateJump,
        [MoveJumpLeft] = AnimateMoveJumpLeft,
        [MoveJumpRight] = AnimateMoveJumpRight,

        // classic hazards and scenery
        [Riser] = RiseRiser,
        [RiserSlider] = Sliding(RiseRiser),
        [Crusher] = AnimateCrusher,
        [CrusherFaller] = AnimateCrusher,
        [BinaryHammer] = AnimateHammer,
        [BinarySlasher] = AnimateSlasher,
        [BinarySlasherMini] = AnimateSlasher,
        [Roller] = AnimateRoller,
        [Floater] = FlipFloater,
        [Tower] = RiseTower,
        [TowerSlider] = Sliding(RiseTower),
        [Building] = RiseBuilding,
        [BuildingSlider] = Sliding(RiseBuilding),
        [Tesla] = RiseTesla,
        [TeslaSlider] = Sliding(RiseTesla),
        [Tree] = RiseTree,
        [TreeSlider] = Sliding(RiseTree),
        [PalmTree] = RisePalmTree,
        [PalmTreeSlider] = Sliding(RisePalmTree),
        [Pyramid] = RisePyramid,
        [PyramidSlider] = Sliding(RisePyramid),
        [Pillar] = RisePillar,
        [PillarSlider] = Sliding(RisePillar),
        [Laser] = FireLaser,
        [LaserSlider] = Sliding(FireLaser),
        [FloodLaser] = FireFloodLaser,
        [FloodLaserSlider] = Sliding(FireFloodLaser),
        [Spotlight] = SwingSpotlight,
        [SpotlightSlider] = Sliding(SwingSpotlight),

        // pickups
        [Pickup] = AnimatePickup,
        [PickupSlider] = Sliding(AnimatePickup),
        [PickupCollect] = AnimateCollect,
        [Star] = AnimateStar,
        [StarFloater] = AnimateStar,
        [StarSlider] = Sliding(AnimateStar),
        [StarCollect] = AnimateCollect,

        // ground that moves or breaks
        [Slider] = AnimateSlider,
        [Mover] = AnimateMover,
        [Faller] = AnimateFaller,

        // classic machines
        [Turbine] = AnimateTurbine,
        [TurbineSlider] = Sliding(AnimateTurbine),
        [RadioTower] = AnimateRadioTower,
        [Turret] = AnimateTurret,
        [Switcher] = AnimateSwitcher,

        // world 8
        [BrickDownOneLine01] = AnimateBrickDown,
        [BrickDownOneLine02] = AnimateBrickDown,
        [BrickDownOneLine03] = AnimateBrickDown,
        [BrickDownOneLine04] = AnimateBrickDown,
        [BrickDownOneLine05] = AnimateBrickDown,
        [BrickDownOneLine06] = AnimateBrickDown,
        [BrickDownOneLine07] = AnimateBrickDown,
        [BrickDownOneLine08] = AnimateBrickDown,
        [OneBlockInToOffD] = AnimateOneBlockInToOff,
        [OneBlockInToOff] = AnimateOneBlockInToOff,
        [OneBlockOffToInD] = AnimateOneBlockOffToIn,

        // gates
        [ShintoRise] = AnimateShintoRise,
        [ShintoFall] = AnimateShintoFall,

        // world 9
        [EnemyLaser] = AnimateEnemyLaser,
        [EnemyRedLaserH] = AnimateLaserH,
        [EnemyGreenLaserH] = AnimateLaserH,
        [EnemyFloaterAirFallGround] = AnimateFloaterFall,
        [EnemyRotateFourBlock] = Clip(16, "blocksRotate", max: 20, start: -5, reset: -8),
        [EnemyLv9TakeBack] = AnimateTakeBack,
        [EnemyRetroSnaker01] = Clip(16, "snake", max: 20, start: -5, reset: -8, sound: true),
        [EnemyRetroSnaker02] = Clip(16, "snake", max: 20, start: -5, reset: -8, sound: true),
        [EnemySnakerWallRight] = Clip(16, "snake", max: 20, start: -5, reset: -8, sound: true),
        [EnemySnakerWallLeft] = Clip(16, "snake", max: 20, start: -5, reset: -8, sound: true),
        [EnemySnakerFrontMove] = Clip(16, "snake", max: 16, start: -5, reset: -8, sound: true),
        [EnemySnakerCoiled01] = Clip(25, "snake", max: 26, start: -5, reset: -8, sound: true),
        [EnemySnakerLeftMove] = Clip(16, "snake", max: 15, start: -5, reset: -8, sound: true),
        [EnemySnakerRightMove] = Clip(16, "snake", max: 15, start: -5, reset: -8, sound: true),
        [EnemyVerticalCannon] = Clip(8, "verticalCannon", max: 20, start: -5, reset: -8),

        // world 10
        [RoadUp] = AnimateRoadUp,
        [Rotation] = AnimateRotation,
        [EnemyJumpFromL1] = Tilting(16, "Box_one_LtoR", -20),
        [EnemyJumpFromR1] = Tilting(16, "Box_one_RtoL", -20),
        [EnemyJumpFromL2] = Clip(16, "Box_Two_LtoR", max: 16, start: -5, reset: -8),
        [EnemyJumpFromR2] = Clip(16, "Box_Two_RtoL", max: 16, start: -5, reset: -8),
        [LeaningGeneralCube3] = RisePillar,
        [EnemyLeaningRiser] = Tilting(20, "Restore", -8),
        [EnemyMiracle] = Clip(8, "Sign", max: 17, start: -5, reset: -8),
        [EnemyLeaningTower] = Tilting(14, "enemyTower_UP", -8),
        [EnemyCollapseTower] = Clip(12, "enemyTower_down", max: 12, start: -5, reset: -10),
        [EnemyTower] = Clip(8, "enemyTower", max: 17, start: -5, reset: -8, sound: true),
        [EnemyFallHammerL] = Strike(15, "HammerTower", -8),
        [EnemyFallHammerR] = Strike(15, "HammerTower_R", -8),

        // world 11
        [EnemyTombstone] = Clip(10, "anim01", max: 15, start: -5),
        [EnemyGhost] = Ghost(7, -14),
        [EnemyGhostL] = Ghost(12, -16),
        [EnemyGhostR] = Ghost(12, -16),
        [EnemyWitchSoup] = Anim01(15, 11, -8),
        [EnemySkeletonHand] = Anim01(15, 5, -8),
        [EnemySkeletonL] = Anim01(19, 18, -8),
        [EnemySkeletonR] = Anim01(19, 18, -8),
        [EnemySkeleton1] = Anim01(16, 15, -8),
        [EnemySkeleton2] = Anim01(16, 15, -8),
        [EnemyGhostFormation1] = Anim01(22, 20, -8),
        [EnemyGhostFormation2] = Anim01(22, 20, -8),
        [EnemyBatSwarm] = TileEffect(10, -15),
        [EnemyPumpkinLantern] = Anim01(11, 10, -8),
        [EnemyDoorOpen] = Anim01(19, 3, -8),
        [EnemyDoorClose] = Anim01(19, 3, -8),

        // worlds 14 and 15
        [EnemyUFO] = Strike(8, "001", -18),
        [EnemyChrisCard_Tree] = Anim01(22, 10, -10),
        [EnemyChrisCard_Snowman] = Anim01(22, 10, -10),
        [EnemyChrisCard_Spirit] = Anim01(22, 10, -10),
        [EnemyChrisCard_GingerbreadMan] = Anim01(22, 10, -10),
        [EnemyChrisCard_Reindeer] = Anim01(22, 14, -10),
        [EnemyChrisCard_Environmental] = Anim01(22, 9, -10),
        [EnemyChrisCard_SantaClaus] = Anim01(22, 11, -10),
        [ChristmasTreeTo3D] = Anim01(15, 14, -10),
        [SnowManTo3D] = Anim01(22, 7, -10),
        [ChristmasManTo3D] = Anim01(22, 7, -10),
        [CakeManTo3D] = Anim01(22, 12, -10),
        [ChristmasManRoller] = AnimateRoller,
        [JingleDoorRing] = Anim01(22, 6, -14),
        [ChristmasMan3D] = Anim01(22, 10, -10),
        [SnowMan3D] = Anim01(22, 10, -10),
        [CakeManToLeft] = Anim01(22, 12, -10),
        [CakeManToRight] = Anim01(22, 12, -10),
        [GiftBallnoon] = Anim01(22, 8, -10),
        [Fireworks] = TileEffect(10, -15),
        [RotateChristmasTree] = Anim01(22, 15, -10),

        // world 17
        [EnemyPanda] = Late(17, "Take 001", max: 17, reset: -6),
        [EnemyPendulumL] = Pendulum(),
        [EnemyPendulumR] = Pendulum(),
        [EnemyStakesL] = Late(6.5f, "Take 001", max: 15, reset: -8),
        [EnemyStakesR] = Late(6.5f, "Take 001", max: 15, reset: -8),

        // world 19
        [EnemyExtendTile] = AnimateExtendTile,
        [EnemyDestroyUp] = AnimateDestroyUp,
        [EnemyDestroyMove] = AnimateDestroyMove,
        [EnemyBee] = Clip(7, "bee", max: 13, start: -5, reset: -10),
        [EnemyGamePad] = Clip(13, "gamepad", max: 20, start: -13, reset: -5, sound: true),
        [EnemyPlane] = Clip(13, "plane", max: 20, start: -13, reset: -5, sound: true),

        // worlds 20 and 21
        [EnemyCube1] = Clip(9, max: 20, reset: -6),
        [EnemyCube3Pillar] = Clip(9, max: 20, reset: -6),
        [EnemyCube3] = Clip(9, max: 20, reset: -6),
        [EnemyCube6] = Clip(9, max: 20, reset: -6),
        [EnemyCube9] = Clip(9, max: 20, reset: -6),
        [EnemyCube4] = Clip(9, max: 20, reset: -6),
        [EnemyCubeHob] = Clip(13, max: 20, reset: -5),
        [EnemyCubeTurn] = Clip(13, max: 20, reset: -5),
        [EnemyCube5] = Clip(13, max: 20, reset: -10),
        [EnemyLevel23TileDown] = Clip(11, max: 20, reset: -13),
        [EnemyHalfround] = Clip(9, max: 20, reset: -6),
        [TurnTileCenter] = Clip(4, "center", reset: -10),
        [TurnTileLeft1] = Clip(4, "left1", reset: -10),
        [TurnTileLeft2] = Clip(4, "left2", reset: -10),
        [TurnTileRight1] = Clip(4, "right1", reset: -10),
        [TurnTileRight2] = Clip(4, "right2", reset: -10),
        [EnemyLv20Roller] = Clip(9.5f, max: 20),

        // world 23
        [EnemyPoker1] = Clip(15, max: 20),
        [EnemyPoker2Left] = Clip(10, max: 15, reset: -20),
        [EnemyPoker2Right] = Clip(10, max: 15, reset: -20),
        [EnemyPoker3Left] = Clip(10, max: 15, reset: -20),
        [EnemyPoker3Right] = Clip(10, max: 15, reset: -20),
        [EnemyMagicDove] = Clip(13, max: 20),
        [EnemyPoker1Lean] = Clip(10, max: 15, reset: -10),
        [EnemyPokerTree] = Clip(10, max: 20, reset: -20),
        [EnemyPokerTreeSlider] = Clip(10, max: 20, reset: -20) + AnimateSlider,
        [EnemyTileWhite] = Clip(5, reset: -11),
        [EnemyTileBlack] = Clip(5, reset: -11),
        [EnemyUmbrellaLeft] = Clip(13.5f),
        [EnemyUmbrellaRight] = Clip(13.5f),
        [EnemyPokerDoor] = Clip(13, max: 15, reset: -20),
        [EnemyBigJoker] = Clip(10, max: 15, reset: -20),
        [EnemySmallJoker] = Clip(10, max: 15, reset: -20),
        [EnemySoldierLeft] = Clip(13.5f),
        [EnemySoldierRight] = Clip(13.5f),

        // world 25
        [PickDownLv25Cube] = Clip(11, reset: -20),
        [PickDownLv25Cube1] = Clip(11, reset: -20),
        [BeanLv25BrigdeUp] = Clip(10, reset: -11),
        [BeanLv25BrigdeDown] = Clip(10, reset: -11),
        [EnemyLv25Brigde] = Clip(10, reset: -11),
        [EnemyLv25Sound] = Clip(11),
        [EnemyLv25SoundLeft] = Clip(13.5f),
        [EnemyLv25SoundRight] = Clip(13.5f),
        [EnemyLv25XiaoBianLeft] = Clip(15, reset: -30),
        [EnemyLv25XiaoBianRight] = Clip(15, reset: -30),
        [EnemyLv25AirEye] = Clip(10, reset: -11),
        [EnemyLv25Tape] = Clip(10),
        [EnemyLv25CubeLive] = Clip(10, start: 0),
        [EnemyLv25CubeDie] = Clip(10, start: 0),
        [EnemyLv25MoveDici] = Clip(13.5f, reset: -20),
        [EnemyLv25Sound3] = Clip(10),
        [EnemyLv25CocountTree] = Clip(10),
        [EnemyLv25DownLightning] = Clip(10, max: 15, reset: -20),
        [EnemyLv25Gyroscope] = AnimateGyroscope,
        [EnemyLv25Spring] = Clip(7),

        // world 26
        [EnemyLv26Door] = Clip(9),
        [EnemyLv26Pillars1] = Clip(7),
        [EnemyLv26God1] = Clip(15, reset: -30),
        [EnemyLv26FirePlace] = Toggle(-3, -5),
        [EnemyLv26Castle] = Clip(12),
        [EnemyLv26Pillars2] = Clip(7),
        [EnemyLv26Dici] = Clip(7),
        [EnemyLv26God2] = Clip(7),
        [EnemyLv26DaDiShuLife] = Clip(0, reset: -20),
        [EnemyLv26DaDiShuDie] = Clip(7),
        [EnemyLv26Owl] = Clip(10, reset: -20),
        [EnemyLv26Tree] = Clip(13),
        [EnemyLv34Snow] = Toggle(-3, -15),
        [BackwardQueryLv26shunyiStart] = Toggle(-3, -10),
        [BackwardQueryLv26shunyiEnd] = Toggle(-3, -10),

        // world 28
        [EnemyLv28Wall] = Clip(13),
        [EnemyLv28Wall2] = ShowNode(),
        [BeanLv28BasketballStandsLeft] = Clip(10, ""),
        [BeanLv28BasketballStandsRight] = Clip(10, ""),
        [BeanLv28BasketballStandsCenter] = Clip(10, ""),
        [EnemyLv28BlackPlayer] = Clip(10),
        [EnemyLv28PlayerLeft] = Clip(7),
        [EnemyLv28PlayerRight] = Clip(7),
        [EnemyLv28HatPlayer] = Clip(10),
        [EnemyLv28Tyre] = Clip(10),
        [EnemyLv28Doors] = Clip(10),
        [EnemyLv28Doors2] = Clip(10),
        [BeanLv28SuperJump] = Clip(13),
        [BeanLv28Button] = Clip(0, reset: -20),

        // world 30
        [BeanJump10Tile] = Toggle(-3, -10),
        [BeanBack6Tile] = Toggle(-5, -5),
        [EnemyLv30Frankenstein] = Clip(15),
        [EnemyLv30Corpse] = Clip(10),
        [EnemyLv30WitchRight] = Clip(10),
        [EnemyLv30SpiderDie] = Freeze(10),
        [EnemyLv30SpiderLife] = Freeze(10),
        [EnemyLv30Pumpkin] = Clip(10),
        [EnemyLv30Tombstone] = Clip(10),
        [EnemyLv30Vampire] = Clip(10),
        [EnemyLv30Pumpkin2] = Clip(10),
        [EnemyLv30Door] = Clip(10, sound: true),
        [EnemyLv30Vampire2] = Clip(10),
        [EnemyLv30MoveAfterTile] = Clip(5, sound: true),
        [EnemyLv30MoveBeforeTile] = Clip(5, sound: true),
        [EnemyLv30WitchLeft] = Clip(10),
        [BeanLv30Cobweb] = Clip(8),

        // world 32
        [BeanLv32StartReverse] = Toggle(-5, -5),
        [BeanLv32EndReverse] = Toggle(-3, -5),
        [EnemyLv32Door] = Clip(10, sound: true, stays: true),
        [EnemyLv32AirWheel] = Freeze(10),
        [EnemyLv32LightLeft] = Clip(10, sound: true, stays: true),
        [EnemyLv32LightRight] = Clip(10, sound: true, stays: true),
        [EnemyLv32Cannon] = Shake(7, sound: true, stays: true),

        // world 34
        [GroundTileLeft] = AnimateMoveJumpLeft,
        [GroundTileRight] = AnimateMoveJumpRight,
        [EnemyLv34AirStart] = Reveal(8),
        [EnemyLv34AirPaintball] = Reveal(8),
        [EnemyLv34AirBell] = Reveal(8),
        [EnemyLv34AirSocks] = Reveal(8),
        [EnemyLv34BigCane] = Reveal(8),
        [EnemyLv34Lollipop] = Reveal(8),
        [EnemyLv34Tree1] = Reveal(8),
        [EnemyLv34SmallCane] = Reveal(10),
        [BeanLv34GiftBox] = Reveal(8),
        [EnemyLv34Lutou] = Reveal(8),
        [EnemyLv34FirePlace] = Reveal(8),
        [EnemyLv34Door1] = Reveal(8),
        [EnemyLv34Door2] = Reveal(8),
        [EnemyLv34FatherChristmas] = Reveal(8),
        [EnemyLv34GiftBox2] = Reveal(8),
        [EnemyLv34LollipopRight] = Reveal(8),
        [EnemyLv34LollipopLeft] = Reveal(8),

        // world 37
        [EnemyLv37Forward1Tile] = ForwardTile(1),
        [EnemyLv37Forward2Tile] = ForwardTile(2),
        [EnemyLv37Forward3Tile] = ForwardTile(3),
        [EnemyLv37Forward4Tile] = ForwardTile(4),
        [EnemyLv37Forward5Tile] = ForwardTile(5),
        [GroundTileBefore] = AnimateGroundTileBefore,
        [GroundTileAfter] = AnimateGroundTileAfter,
        [EnemyLv37Disc] = Reveal(8),
        [EnemyLv37Pan] = Reveal(8),
        [EnemyLv37Sound] = Reveal(8),
        [EnemyLv37RobotLeft] = Reveal(8),
        [EnemyLv37RobotRight] = Reveal(8),
        [EnemyLv37Door] = Reveal(8),
        [EnemyLv37KeyboardRight] = Reveal(8),
        [EnemyLv37Gear] = Reveal(8),
        [EnemyLv37KeyboardLeft] = Reveal(8),

        // world 40
        [EnemyLv40PyramidBack] = Reveal(8),
        [EnemyLv40PyramidRight] = Reveal(8),
        [EnemyLv40PyramidLeft] = Reveal(8),
        [EnemyLv40Bug] = Reveal(8),
        [EnemyLv40Door] = Reveal(8),
        [EnemyLv40Column1] = Clip(8),
        [EnemyLv40Column2] = Clip(8),
        [EnemyLv40Eye] = Reveal(8),
        [EnemyLv40BackTriangle] = Reveal(8),
        [EnemyLv40Triangle] = Reveal(8),
        [EnemyLv40Snake] = Reveal(8),
        [EnemyLv40LeftWall] = Reveal(8),
        [EnemyLv40RightWall] = Reveal(8),
        [EnemyLv40_5TileLeft] = Reveal(8),
        [EnemyLv40_5TileRight] = Reveal(8),
        [EnemyLv40_4TileLeft] = Reveal(8),
        [EnemyLv40_4TileRight] = Reveal(8),
        [EnemyLv40_3TileLeft] = Reveal(8),
        [EnemyLv40_3TileRight] = Reveal(8),
        [EnemyLv40_2TileLeft] = Reveal(8),
        [EnemyLv40_2TileRight] = Reveal(8),
        [EnemyLv40_CrossLeft] = Reveal(8),
        [EnemyLv40_CrossRight] = Reveal(8),

        // world 42
        [EnemyLv42ThreeGlass] = Clip(8),
        [EnemyLv42Rise] = Clip(8),
        [EnemyLv42PendulumLeft] = Clip(8),
        [EnemyLv42PendulumRight] = Clip(8),
        [EnemyLv42MonocycleRight] = AnimateMonocycle,
        [EnemyLv42MonocycleLeft] = AnimateMonocycle,
        [BeanLv42ClownDown] = AnimateClownDown,
        [EnemyLv42ClownUp] = Clip(8, sound: true),
        [EnemyLv42TrojanLeft] = Clip(8, stays: true),
        [EnemyLv42TrojanRight] = Clip(8, stays: true),
        [EnemyLv42Door] = AnimateLv42Door,
        [EnemyLv42Circle] = Toggle(-5, -5),

        // world 44
        [BeanLv44_Net] = AnimateNetGlow,
        [BeanLv44_Hand] = Reveal(5),
        [EnemyLv44SlowPlayer] = Clip(8),
        [EnemyLv44QuicklyPlayer] = Clip(8, "anim2"),
        [EnemyLv44AD] = Clip(8),
        [EnemyLv44Flag] = Clip(8),
        [EnemyLv44Trophy] = Clip(8),
        [EnemyLv44Scoreboard] = Clip(6),
        [EnemyLv44Scoreboard02] = Clip(6, "anim2"),
        [EnemyLv44Scoreboard03] = Clip(6, "anim3"),
        [EnemyLv44Scoreboard04] = Clip(6, "anim4"),
        [EnemyLv44Scoreboard05] = Clip(6, "anim5"),
        [EnemyLv44Scoreboard06] = Clip(6, "anim6"),
        [EnemyLv44Triangular] = Toggle(-5, -5),
        [EnemyLv44TriangularLeft] = Clip(8),
        [EnemyLv44TriangularRight] = Clip(8),
        [EnemyLv44FlyLeft] = Reveal(8),
        [EnemyLv44FlyRight] = Reveal(8),
        [EnemyLv44Red] = Clip(8),
        [EnemyLv44Yellow] = Clip(8),
        [EnemyLv44_RightBottom] = CornerSwing(-180),
        [EnemyLv44_LeftBottom] = CornerSwing(180),
        [EnemyLv44_RightTop] = CornerSwing(-180),
        [EnemyLv44_LeftTop] = CornerSwing(180),
        [PickupAirBig] = AnimatePickupAirBig,
        [ParticlesLv44Lihua] = AnimateFireworkParticles,

        // world 46
        [EnemyLv46Light1] = Clip(8),
        [EnemyLv46Light2] = Clip(8),
        [EnemyLv46door] = Clip(10),
        [EnemyLv46fan] = Clip(8),
        [EnemyLv46door2] = Clip(8),
        [EnemyLv46DoubleTriangle] = Clip(8),
        [EnemyLv46Triangle] = Clip(8),
        [EnemyLv46Column1] = Clip(10),
        [EnemyLv46Column2] = Clip(10),
        [EnemyLv46Column3] = Clip(10),
        [EnemyLv46Column4] = Clip(10),
        [EnemyLv46Circle] = Clip(8),
        [EnemyLv46JiguanAnimation] = Clip(10),
        [EnemyLv46JiguanNotAnimation] = Toggle(-5, -5),
        [EnemyLv46ColumnLeft] = Clip(8),
        [EnemyLv46ColumnRight] = Clip(8),
        [EnemyLv46Club1] = Clip(8),
        [EnemyLv46Club2] = Toggle(-5, -5),
        [EnemyLv46ClubMoveLeft] = ClubMove(-1, 0),
        [EnemyLv46ClubMoveRight] = ClubMove(1, 0),
        [EnemyLv46ClubMoveForword] = ClubMove(0, 1),
        [EnemyLv46ClubMoveBack] = ClubMove(0, -1),
        [EnemyLv46TileMoveLeft] = TileMove(1, 0),
        [EnemyLv46TileMoveRight] = TileMove(-1, 0),
        [EnemyLv46TileMoveForword] = TileMove(0, 1),
        [EnemyLv46TileMoveBack] = TileMove(0, -1),

        // world 48
        [BeanLv48Fly] = Reveal(20),
        [Enemy_550_Level48DoorLife] = Clip(8),
        [Enemy_551_Level48DoorDie] = Clip(8),
        [Enemy_552_Level48sanjiao] = Clip(8),
        [Enemy_553_Level48xingxing] = Clip(8),
        [Enemy_554_Level48zhuzi] = Clip(12),
        [Enemy_555_Level48door] = Clip(8),
        [Enemy_556_Level48clockLeft] = Clip(8),
        [Enemy_557_Level48clockRight] = Clip(8),
        [Enemy_558_Level48sanjiao] = Clip(8),
        [Enemy_559_Level48sanjiaoLeft] = Clip(10, stays: true),
        [Enemy_560_Level48ClubForward] = Clip(8),
        [Enemy_560_Level48ClubLeft] = Clip(8, "anim2"),
        [Enemy_560_Level48ClubRight] = Clip(8, "anim3"),
        [Enemy_563_Level48Left] = Clip(8),
        [Enemy_564_Level48Right] = Clip(8),
        [Enemy_565_Level48CenterLeft] = Clip(8),
        [Enemy_566_Level48dunzi] = Clip(8),
        [Enemy_567_Level48dunzi] = Clip(8),
        [Enemy_568_Level48dunzi] = Clip(8),
        [Enemy_569_Level48dunzi] = Clip(8),
        [Enemy_570_Level48dunzi] = Clip(8),
        [Enemy_571_Level48Downxing] = Clip(13),
        [Enemy_572_Level48lowDunLeft] = Clip(10, stays: true),
        [Enemy_573_Level48lowDunRight] = Clip(10, stays: true),
        [Enemy_574_Level48hightDunLeft] = Clip(10, stays: true),
        [Enemy_575_Level48hightDunRight] = Clip(10, stays: true),
        [Enemy_576_Level48zhuziLeft] = Clip(8),
        [Enemy_577_Level48zhuziRight] = Clip(8),
        [Enemy_578_Level48ClockLeft] = Clip(12),
        [Enemy_579_Level48ClockRight] = Clip(12),
        [Enemy_580_Level48baizhong] = Clip(12),
        [Enemy_581_Level48sanjiaoRight] = Clip(10, stays: true),
        [Enemy_582_Level48CenterRight] = Clip(8),

        // world 50
        [BeanDouableJumpTile] = Toggle(-5, -5),
        [Enemy_595_Level50_sanjiao] = Clip(8),
        [Enemy_596_Level50_Monster] = Clip(8),
        [Enemy_597_Level50_Dunzi] = Clip(8),
        [Enemy_598_Level50_ShanziRight] = Clip(8),
        [Enemy_599_Level50_ShanziLeft] = Clip(8),
        [Enemy_600_Level50_Door] = Clip(8),
        [Enemy_601_Level50_DoorDie] = Clip(8),
        [Enemy_602_Level50_Cake] = Clip(8),
        [Bean_603_Level50_PipeIn] = Staged("anim1"),
        [Bean_604_Level50_PipeOut] = Toggle(-5, -5),
        [Enemy_605_Level50_String_3] = Clip(8),
        [Enemy_606_Level50_String_Y] = Clip(8),
        [Enemy_607_Level50_String_E] = Clip(8),
        [Enemy_608_Level50_String_A] = Clip(8),
        [Enemy_609_Level50_String_R] = Clip(8),
        [Enemy_610_Level50_String_S] = Clip(8),
        [Enemy_611_Level50_3Years] = Clip(8),
        [Enemy_612_Level50_star] = Clip(8),

        // world 52
        [Enemy_629_Level52_Dapao] = Clip(8, "Take 001"),
        [Enemy_631_Level52_Bianfu] = Clip(8, "Take 001"),
        [Enemy_633_Level52_Guiwawa_Right] = Clip(15, "Take 001"),
        [Enemy_635_Level52_Guiwawa_Left] = Clip(15, "Take 001"),
        [Enemy_637_Level52_Nanguaren_Left] = Clip(12, "Take 001"),
        [Enemy_639_Level52_Nanguaren_Right] = Clip(12, "Take 001"),
        [Enemy_641_Level52_Kulou1] = Clip(8, "Take 001"),
        [Enemy_643_Level52_Kulou2] = Clip(8, "Take 001"),
        [Enemy_645_Level52_YanjinrenLeft] = Clip(8, "Take 001"),
        [Enemy_647_Level52_lazhu] = Staged("Take 001"),
        [Enemy_649_Level52_Hand_Left] = Clip(10, "Take 001"),
        [Enemy_651_Level52_Hand_Right] = Clip(10, "Take 001"),
        [Enemy_653_Level52_Dianju_Left] = Clip(12, "Take 001", sound: true),
        [Enemy_655_Level52_Dianju_Right] = Clip(12, "Take 001", sound: true),
        [Enemy_657_Level52_Door1] = Clip(6, "Take 001"),
        [Enemy_659_Level52_Door2] = Clip(14, "Take 001"),
        [Enemy_661_Level52_Door3] = Clip(8, "Take 001"),
        [Enemy_663_Level52_Nanguatang] = Clip(5, "Take 001"),
        [Enemy_665_Level52_Nanguaguai_Left] = Clip(8, "Take 001"),
        [Enemy_667_Level52_Nanguaguai_Right] = Clip(8, "Take 001"),
        [Enemy_669_Level52_Nanguaguai_Forword] = Clip(10, "Take 001"),
    };

    static readonly Animator?[] animators = new Animator?[(int)Null + 1];

    static TileAnimator()
    {
        foreach (var (type, animator) in table) animators[(int)type] = animator;
    }

    static Animator Sliding(Animator then) => (Animator)AnimateSlider + then;

    static Animator Clip(
        float play, string clip = "anim1", float max = 18, float start = -3, float reset = -15, bool sound = false, bool stays = false) =>
        Play(new(play, clip)
        {
            MaxDistance = max, StartDistance = start, ResetDistance = reset, HasSound = sound, KeepsPlace = stays,
        });

    static Animator Anim01(float max, float play, float reset) =>
        Play(new(play, "anim01") { MaxDistance = max, StartDistance = -5, ResetDistance = reset, HasSound = true });

    static Animator Reveal(float play) => Play(new(play) { IsRevealed = true, KeepsPlace = true });

    static Animator Ghost(float play, float reset) =>
        Play(new(play, "anim01") { MaxDistance = 15, StartDistance = -5, ResetDistance = reset, ShowDistance = play + 1, HasSound = true });

    static Animator Tilting(float max, string clip, float reset) =>
        Play(new(max, clip) { MaxDistance = max, StartDistance = -5, ResetDistance = reset, Rotates = true });

    static Animator Late(float play, string clip, float max, float reset) =>
        Play(new(play, clip) { MaxDistance = max, StartDistance = -5, ResetDistance = reset, PlayUntil = 3, HasSound = true });

    static Animator Strike(float play, string clip, float reset) =>
        Play(new(play, clip) { MaxDistance = 15, StartDistance = -5, ResetDistance = reset, PlayUntil = 3, Impact = ground });

    static Animator Pendulum() => Play(new(12.5f, "Take 001")
    {
        MaxDistance = 15, StartDistance = -5, ResetDistance = -5, PlayUntil = 3, IsRevealed = true, HasSound = true, Impact = ground,
    });

    static Animator Shake(float play, bool sound, bool stays) => Play(new(play)
    {
        PlayUntil = play - 3, HasSound = sound, KeepsPlace = stays,
        Impact = new(play - 3, 0.8f, HasSound: false, WithEffect: true),
    });

    static Animator Play(ClipWindow window) => it => AnimatorPlayClip(it, window);

    static Animator ShowNode() => Clip(18, "");

    static Animator Freeze(float play) => FreezeIn(new ClipWindow(play));
    static Animator FreezeIn(ClipWindow window) => it => AnimatorPlayFreezeClip(it, window);

    static Animator Toggle(float start, float reset) => it => AnimatorToggleAddition(it, start, reset);

    static Animator TileEffect(float play, float reset) => it => AnimatorTileParticle(it, play, reset);

    static Animator Staged(string clip) => it => AnimatorStagedClip(it, clip);
}
