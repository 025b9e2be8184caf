/*
 * Numbers the kinds of geometry from 0 to 588 without a gap. Each group states its first number
 * and the names behind it count on by one, so their order is as binding as the numbers. A name put
 * into the middle of a group moves those behind it, and the last then shares its number with the
 * head of the next group, which C# accepts without complaint. Two kinds with one number are equal,
 * so a GeoKey could not tell them apart within a category. New kinds therefore belong after Null.
 */
namespace Fivelane.Game;

/// <summary>Every kind of pooled geometry. The numbers stand in the pool plans of the package.</summary>
public enum GeoType
{
    // ground pieces
    TileX = 0, TileX1, TileX2a, TileX2b, TileX3, TileX4, TileT, TileT1a, TileT1b, TileT2, TileL, TileL1, TileI, TileD, TileO,
    /// <summary>
    /// TileLv10 comes out at 16, directly below Riser. One more tile here would be 17 as well and
    /// would be taken for Riser.
    /// </summary>
    TileOD, TileLv10,

    // classic hazards and scenery
    Riser = 17, Floater, LV9_Floater, Crusher, Pounder, Slasher, BinaryMini, Roller, Wyrm, TreeTall, TreeSmall1, TreeSmall2,
    /// <summary>
    /// These lines belong to the longest run that hangs on one stated number: 53 names, from Riser
    /// at 17 to Turbine at 69. Removing one near the front would move dozens.
    /// </summary>
    TreePalm, TreePalmAlt, Tower, Shinto, Building, Turret, Switcher, Lv8Switcher, Lv8Pillar, Lv8TreeTall, Lv8TreeSmall1,
    Lv8TreeSmall2, Lv8Shinto, Them14TreeTall, Them14TreeSmall1, Them14TreeSmall2, Them14Shinto, BrickDownOneLine01,
    /// <summary>
    /// The suffix plus 45 gives the number, from 46 for 01 to 53 for 08, as long as the eight stay
    /// together and in order.
    /// </summary>
    BrickDownOneLine02, BrickDownOneLine03, BrickDownOneLine04, BrickDownOneLine05, BrickDownOneLine06, BrickDownOneLine07,
    BrickDownOneLine08, OneBlockInToOffD, OneBlockInToOff, OneBlockOffToInD, Pillar, PillarLaser, Lv9PillarLaser, RadioTower,
    PyramidSmall, PyramidMid, PyramidBig, Laser, FloodLaser, Spotlight, FloodLight, TeslaTower, Turbine,

    // pickups and items
    PickupBig = 70, PickupStar, pickupCrown, PickupText, Speed, Save, Firework,

    // arrows
    ArrowMover = 77, ArrowMoverAuto, ArrowSlider,

    // midground blocks
    Block1 = 80, Block2, Block3L, Block3R, Block4L, Block4R, Block5, Block8L, Block8R, midground9, midground10L, midground10R,
    /// <summary>
    /// The digits in these names are no numbers of the enum: midground11L is 92 and midground16 is
    /// 100. A later one, midground19, stands far off at 233.
    /// </summary>
    midground11L, midground11R, midground12L, midground12R, midground13L, midground13R, midground14, midground15, midground16,

    // what every run needs
    Root = 101, RootDebug, Ball, FinishLine, Heat, Particles_Laser, Portal, PortalStart, PortalEnd, Holder, DebugText, Normal,
    Super, Sound,

    // pickup particles
    Particles_PickupBig = 115, Particles_PickupBigLight, Particles_PickupStar, Particles_PickupStarLight,

    // world 9
    EnemyRedLaserH = 119, EnemyRedLaserV, EnemyGreenLaserH, EnemyGreenLaserV, TrrigerRedLaser, TrrigerGreenLaser,
    /// <summary>
    /// A prefix does not tell the range: EnemyLv10TakeBack is 128, in the midst of world 9, while
    /// the group of world 10 starts at 141.
    /// </summary>
    EnemyFloaterAirFallGround, EnemyRotateFourBlock, EnemyLv9TakeBack, EnemyLv10TakeBack, Lv9Switcher, Lv9Pillar, EnemeyLaserBlock,
    EnemyRetroSnaker01, EnemyRetroSnaker02, EnemySnakerWallRight, EnemySnakerWallLeft, EnemySnakerFrontMove, EnemySnakerCoiled01,
    EnemySnakerLeftMove, EnemySnakerRightMove, EnemyVerticalCannon,

    // world 10
    RoadUp = 141, EnemyJumpLtoR1, EnemyJumpRtoL1, EnemyLeaningRiser, EnemyJumpFromL2, EnemyJumpFromR2, EnemyMiracle,
    EnemyLeaningTower, EnemyCollapseTower, EnemyTower, EnemyFallHammerL, EnemyFallHammerR, Lv10Crusher, Lv10Shinto, Lv10Pillar,
    Lv10PillarLaser, Lv10Riser,

    // world 11
    EnemyTombstone1 = 158, EnemyTombstone2, EnemyGhost, EnemyGhostL, EnemyGhostR, EnemyWitchSoup, EnemySkeletonHand,
    EnemySkeletonL, EnemySkeletonR, EnemySkeleton1, EnemySkeleton2, EnemyGhostFormation1, EnemyGhostFormation2, EnemyBatSwarm,
    /// <summary>
    /// The prefix is written in two ways, Lv11TreeSmall for 173 and LV11TreeTall for 174, so a
    /// lookup by name has to keep the exact case.
    /// </summary>
    EnemyPumpkinLantern, Lv11TreeSmall, LV11TreeTall, EnemyDoorOpen, EnemyDoorClose, Lv11EnemyPillarLaser,

    // world 14
    Lv14UFO = 178, LV14RadioTower, LV14EnemyBuilding, LV14Shinto, LV14EnemyRiser, LV14EnemyRoller,

    // world 15
    EnemyChrisCard_Tree = 184, EnemyChrisCard_Snowman, EnemyChrisCard_Spirit, EnemyChrisCard_GingerbreadMan,
    EnemyChrisCard_Reindeer, EnemyChrisCard_Environmental, EnemyChrisCard_SantaClaus, ChristmasTreeTo3D, SnowManTo3D,
    ChristmasManTo3D, CakeManTo3D, ChristmasMan3D, ChristmasManRoller, JingleDoor, SnowMan3D, CakeManToLeft, CakeManToRight,
    /// <summary>
    /// Fireworks is 202 and a different kind from Firework, which is 76 among the items.
    /// </summary>
    GiftBallnoon, Fireworks, RotateChristmasTree, Lv15Bigtree, Lv15Slasher, Lv15Riser, Lv15Talltree,

    // moving jumps
    MoveJumpLeft = 208, MoveJumpRight,

    // world 17
    EnemyPanda = 210, EnemyPendulumL, EnemyPendulumR, EnemyStakesL, EnemyStakesR, LV17Shinto, LV17Laser,

    // box and crown particles
    Particles_PickupBox = 217, Particles_PickupCrown,

    // world 19
    EnemyExtendTile1 = 219, EnemyExtendTile2, EnemyExtendTile3, EnemyExtendTile4, EnemySmallBean, EnemyBigBean, EnemyDestroy1Left,
    /// <summary>
    /// The left and right kinds of EnemyDestroy1 and EnemyDestroy2 run from 225 to 228, but
    /// EnemyDestroy3 is 234, with other kinds between them.
    /// </summary>
    EnemyDestroy1Right, EnemyDestroy2Left, EnemyDestroy2Right, EnemyBee, SuperJumper, EnemyGamePad, EnemyPlane, midground19,
    EnemyDestroy3,

    // world 20
    EnemyCube1 = 235, EnemyCube3Pillar, EnemyCube3, EnemyCube6, EnemyCube9, EnemyCube4, EnemyCubeHob, EnemyCubeTurn, EnemyCube5,
    /// <summary>
    /// EnemyLevel23TileDown is 244 and counts with world 20, whatever its name says.
    /// </summary>
    EnemyLevel23TileDown, EnemyHalfround, TurnTile, EnemyLv20FlyCube, EnemyLv20RollerLeft, EnemyLv20Rollerright, EnemyLv20CubeDes,

    // world 23
    EnemyPoker1 = 251, EnemyPoker2Left, EnemyPoker2Right, EnemyPoker3Left, EnemyPoker3Right, EnemySuccessiveJump, EnemyMagicDove,
    /// <summary>
    /// Numbers have passed 255 by here, EnemySuccessiveJump being 256, so a byte can't hold a
    /// GeoType.
    /// </summary>
    EnemyPoker1Lean, EnemyPokerTree, EnemyTileWhite, EnemyTileBlack, EnemyUmbrellaLeft, EnemyUmbrellaRight, EnemyPokerDoor,
    EnemyBigJoker, EnemySmallJoker, EnemySoldierLeft, EnemySoldierRight,

    // world 25
    BeanLv25Accelerate = 269, BeanLv25Deceleration, PickDownLv25Cube, PickDownLv25Cube1, EnemyLv25Brigde, BeanLv25BrigdeUp,
    EnemyLv25Sound, BeanLv25BrigdeDown, SimulationJumpTitle, EnemyLv25SoundLeft, EnemyLv25SoundRight, EnemyLv25XiaoBianLeft,
    EnemyLv25XiaoBianRight, EnemyLv25AirEye, EnemyLv25Tape, EnemyLv25CubeLive, EnemyLv25CubeDie, EnemyLv25MoveDici,
    /// <summary>
    /// SuperJumperFictitious is 291, a kind of its own beside SuperJumper at 230.
    /// </summary>
    EnemyLv25Sound3, EnemyLv25CocountTree, EnemyLv25DownLightning, EnemyLv25GunLun, SuperJumperFictitious, EnemyLv25Gyroscope,
    EnemyLv25Spring,

    // world 26
    BackwardQueryLv26shunyiStart = 294, BackwardQueryLv26shunyiEnd, BackwardQueryLv26shangpoLeft, BackwardQueryLv26shangpoRight,
    EnemyLv26Door, EnemyLv26Pillars1, EnemyLv26God1, EnemyLv26FirePlace, EnemyLv26Castle, EnemyLv26Pillars2, EnemyLv26Dici,
    EnemyLv26God2, EnemyLv26DaDiShuLife, EnemyLv26DaDiShuDie, EnemyLv26Owl, EnemyLv26Tree, EnemyLv26Snow,

    // world 28
    EnemyLv28Wall = 311, EnemyLv28Wall2, BeanLv28BouncePlate, BeanLv28BasketballStandsLeft, BeanLv28BasketballStandsRight,
    BeanLv28BasketballStandsCenter, BeanLv28Net, EnemyLv28NetDie, EnemyLv28BlackPlayer, EnemyLv28PlayerLeft, EnemyLv28PlayerRight,
    EnemyLv28HatPlayer, EnemyLv28Tyre, EnemyLv28Doors, EnemyLv28Doors2, EnemyLv28GunLun, BeanSimulationNet, EnemySimulationDie,
    BeanLv28Button,

    // world 30
    BeanJump10Tile = 330, BeanBack6Tile, EnemyLv30Frankenstein, EnemyLv30Corpse, EnemyLv30WitchRight, EnemyLv30SpiderDie,
    EnemyLv30SpiderLife, EnemyLv30Pumpkin, EnemyLv30Tombstone, EnemyLv30Vampire, EnemyLv30Pumpkin2, EnemyLv30Door,
    /// <summary>
    /// Left and right need not be neighbours: EnemyLv30WitchLeft is 345 and EnemyLv30WitchRight
    /// 334, so one can't be reckoned from the other by adding one.
    /// </summary>
    EnemyLv30Vampire2, EnemyLv30MoveAfterTile, EnemyLv30MoveBeforeTile, EnemyLv30WitchLeft, BeanLv30Cobweb,
    BeanSimulationDeceleration, EnemyLv30SkeletonHand,

    // world 32
    BeanLv32StartReverse = 349, BeanLv32EndReverse, BeanLv32Button, EnemyLv32VerticalLever, EnemyLv32Door, EnemyLv32AirWheel,
    EnemyLv32LightLeft, EnemyLv32LightRight, EnemyLv32HorizontalLever, EnemyLv32ColumnSlider, EnemyLv32LongColumnSlider,
    EnemyLv32GunLun, EnemyLv32Cannon,

    // ground sides and gift
    GroundTileLeft = 362, GroundTileRight, GIFT_08,

    // world 34
    EnemyLv34Snow = 365, EnemyLv34ColumnSlider, EnemyLv34Tree2, EnemyLv34GunLun, BeanLv34Jump1Tile, EnemyLv34AirStart,
    EnemyLv34AirPaintball, EnemyLv34AirBell, EnemyLv34AirSocks, EnemyLv34BigCane, EnemyLv34Lollipop, EnemyLv34Tree1,
    EnemyLv34SmallCane, BeanLv34GiftBox, EnemyLv34Lutou, EnemyLv34FirePlace, EnemyLv34Door1, EnemyLv34Door2,
    /// <summary>
    /// Here the right one comes first, 387 before 388 for the left.
    /// </summary>
    EnemyLv34FatherChristmas, EnemyLv34GiftBox2, BeanLv34FatherChristmaShow, BeanLv34FatherChristmaHide, EnemyLv34LollipopRight,
    EnemyLv34LollipopLeft,

    // world 37
    EnemyLv37Forward1Tile = 389, EnemyLv37Forward2Tile, EnemyLv37Forward3Tile, EnemyLv37Forward4Tile, EnemyLv37Forward5Tile,
    GroundTileBefore, GroundTileAfter, EnemyLv37Disc, EnemyLv37Pan, EnemyLv37Sound, EnemyLv37RobotLeft, EnemyLv37RobotRight,
    EnemyLv37Door, EnemyLv37KeyboardRight, EnemyLv37Gear, EnemyLv37GunLun, EnemyLv37KeyboardLeft, Lv37Pillar,

    // world 40
    EnemyLv40PyramidBack = 407, EnemyLv40PyramidRight, EnemyLv40PyramidLeft, EnemyLv40Bug, EnemyLv40Door, EnemyLv40Column1,
    EnemyLv40Column2, EnemyLv40Eye, EnemyLv40BackTriangle, EnemyLv40Triangle, EnemyLv40Snake, EnemyLv40LeftWall,
    /// <summary>
    /// The tile kinds go down from five to two in pairs, left before right: 420 and 421 for five,
    /// 424 and 425 for three, 426 and 427 for two.
    /// </summary>
    EnemyLv40RightWall, EnemyLv40_5TileLeft, EnemyLv40_5TileRight, EnemyLv40_4TileLeft, EnemyLv40_4TileRight, EnemyLv40_3TileLeft,
    EnemyLv40_3TileRight, EnemyLv40_2TileLeft, EnemyLv40_2TileRight, BeanLv40ShowButton, BeanLv40HideButton, EnemyLv40_CrossLeft,
    EnemyLv40_CrossRight, EnemyLv40DownJumpFromL1, EnemyLv40DownJumpFromR1, EnemyLv40DownJumpFromL2, EnemyLv40DownJumpFromR2,

    // world 42
    EnemyLv42ThreeGlass = 436, EnemyLv42Column, EnemyLv42Rise, EnemyLv42FieryRings, EnemyLv42PendulumLeft, EnemyLv42PendulumRight,
    EnemyLv42MonocycleRight, EnemyLv42MonocycleLeft, BeanLv42ClownDown, EnemyLv42ClownUp, EnemyLv42TrojanLeft,
    EnemyLv42TrojanRight, EnemyLv42Door, SimulationAirKillBall, EnemyLv42Circle,

    // world 44
    BeanLv44_Net = 451, BeanLv44_Hand, EnemyLv44SlowPlayer, EnemyLv44AD, EnemyLv44Flag, EnemyLv44Trophy, EnemyLv44Scoreboard,
    EnemyLv44Triangular, EnemyLv44TriangularLeft, EnemyLv44TriangularRight, EnemyLv44FlyLeft, EnemyLv44FlyRight, EnemyLv44Red,
    EnemyLv44Yellow, EnemyLv44_RightBottom, EnemyLv44_LeftBottom, EnemyLv44_RightTop, EnemyLv44_LeftTop, EnemyLv44GunLun,
    BeanLv44BouncePlate, BeanLv44ShootBall, ParticlesLv44Lihua,

    // world 46
    EnemyLv46GunLun = 473, EnemyLv46Light1, EnemyLv46Light2, EnemyLv46door, EnemyLv46fan, EnemyLv46door2, EnemyLv46DoubleTriangle,
    /// <summary>
    /// Column1 to Column4 are 481 to 484, while ColumnLeft and ColumnRight follow apart at 488 and
    /// 489.
    /// </summary>
    EnemyLv46Triangle, EnemyLv46Column1, EnemyLv46Column2, EnemyLv46Column3, EnemyLv46Column4, EnemyLv46Circle,
    EnemyLv46JiguanAnimation, EnemyLv46JiguanNotAnimation, EnemyLv46ColumnLeft, EnemyLv46ColumnRight, EnemyLv46Club1,
    EnemyLv46Club2,

    // world 48
    BeanLv48Fly = 492, Enemy_550_Level48DoorLife, Enemy_551_Level48DoorDie, Enemy_552_Level48sanjiao, Enemy_553_Level48xingxing,
    /// <summary>
    /// The number within a name is not its value. Up to Enemy_560 it is 57 higher, as 554 for 497;
    /// from Enemy_563 on it is 59 higher, because the names skip 561 and 562.
    /// </summary>
    Enemy_554_Level48zhuzi, Enemy_555_Level48door, Enemy_556_Level48clockLeft, Enemy_557_Level48clockRight,
    Enemy_558_Level48sanjiao, Enemy_559_Level48sanjiaoLeft, Enemy_560_Level48Club, Enemy_563_Level48Left, Enemy_564_Level48Right,
    Enemy_565_Level48CenterLeft, Enemy_566_Level48dunzi, Enemy_567_Level48dunzi, Enemy_568_Level48dunzi, Enemy_569_Level48dunzi,
    Enemy_570_Level48dunzi, Enemy_571_Level48Downxing, Enemy_572_Level48lowDunLeft, Enemy_573_Level48lowDunRight,
    Enemy_574_Level48hightDunLeft, Enemy_575_Level48hightDunRight, Enemy_576_Level48zhuziLeft, Enemy_577_Level48zhuziRight,
    Enemy_578_Level48ClockLeft, Enemy_579_Level48ClockRight, Enemy_580_Level48baizhong, Enemy_581_Level48sanjiaoRight,
    Enemy_582_Level48CenterRight,

    // world 50
    BeanDouableJumpTile = 524, EnemyLv50GunLun, Enemy_586_Level50SecondFloorGunlun, SecondFloor_594_Laser,
    /// <summary>
    /// From SecondFloor_594_Laser to the end of this group the number in the name is 67 above the
    /// value, so Enemy_595 is 528.
    /// </summary>
    Enemy_595_Level50_sanjiao, Enemy_596_Level50_Monster, Enemy_597_Level50_Dunzi, Enemy_598_Level50_ShanziRight,
    Enemy_599_Level50_ShanziLeft, Enemy_600_Level50_Door, Enemy_601_Level50_DoorDie, Enemy_602_Level50_Cake,
    Bean_603_Level50_PipeIn, Bean_604_Level50_PipeOut, Enemy_605_Level50_String_3, Enemy_606_Level50_String_Y,
    Enemy_607_Level50_String_E, Enemy_608_Level50_String_A, Enemy_609_Level50_String_R, Enemy_610_Level50_String_S,
    Enemy_611_Level50_3Years, Enemy_612_Level50_star,

    // world 52
    Enemy_629_Level52_Dapao = 546, Enemy_631_Level52_Bianfu, Enemy_633_Level52_Guiwawa_Right, Enemy_635_Level52_Guiwawa_Left,
    /// <summary>
    /// The names go up by two and the values by one: Enemy_637 is 550, four steps after Enemy_629
    /// at 546. That 550 is not Enemy_550, whose value is 493.
    /// </summary>
    Enemy_637_Level52_Nanguaren_Left, Enemy_639_Level52_Nanguaren_Right, Enemy_641_Level52_Kulou1, Enemy_643_Level52_Kulou2,
    Enemy_645_Level52_YanjinrenLeft, Enemy_647_Level52_lazhu, Enemy_649_Level52_Hand_Left, Enemy_651_Level52_Hand_Right,
    Enemy_653_Level52_Dianju_Left, Enemy_655_Level52_Dianju_Right, Enemy_657_Level52_Door1, Enemy_659_Level52_Door2,
    Enemy_661_Level52_Door3, Enemy_663_Level52_Nanguatang, Enemy_665_Level52_Nanguaguai_Left, Enemy_667_Level52_Nanguaguai_Right,
    Enemy_669_Level52_Nanguaguai_Forword,

    // world 52 second
    Second_Enemy_628_Level52_Dapao = 567, Second_Enemy_630_Level52_Bianfu, Second_Enemy_632_Level52_Guiwawa_Right,
    /// <summary>
    /// Each kind of this second set lies 21 above its counterpart in the first, as 570 to 549 here.
    /// Both lists have 21 names in the same order, and a change to one alone would break that.
    /// </summary>
    Second_Enemy_634_Level52_Guiwawa_Left, Second_Enemy_636_Level52_Nanguaren_Left, Second_Enemy_638_Level52_Nanguaren_Right,
    /// <summary>
    /// Yanjinren carries 625 out of turn, yet its value is 575, still 21 above its counterpart's
    /// 554.
    /// </summary>
    Second_Enemy_640_Level52_Kulou1, Second_Enemy_642_Level52_Kulou2, Second_Enemy_625_Level52_Yanjinren,
    Second_Enemy_646_Level52_lazhu, Second_Enemy_648_Level52_Hand_Left, Second_Enemy_650_Level52_Hand_Right,
    Second_Enemy_652_Level52_Dianju_Left, Second_Enemy_654_Level52_Dianju_Right, Second_Enemy_656_Level52_Door1,
    Second_Enemy_658_Level52_Door2, Second_Enemy_660_Level52_Door3, Second_Enemy_662_Level52_Nanguatang,
    Second_Enemy_664_Level52_Nanguaguai_Left, Second_Enemy_666_Level52_Nanguaguai_Right,
    Second_Enemy_668_Level52_Nanguaguai_Forword,

    /// <summary>
    /// Null is not the default: an unset GeoType is 0, which is TileX, and a default GeoKey counts
    /// as valid. Code that means no geometry has to say so, as GeoKey.Null does.
    /// </summary>
    Null = 588, // new kinds follow below: nothing else may have its number
}
