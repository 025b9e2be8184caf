/*
 * Names the kinds of movement a tile can have, of which it carries one at a time.
 * Tile.SetAttributes takes the value from the Animation of the tile's TileCode and keeps it in
 * animType, next to animValue, the optional parameter of the movement. No member is given a
 * number, so they count up from 0 in the order written, and the headings only group them for the
 * reader. A member put in the middle shifts the number of each one after it, which matters
 * wherever numbers are stored or compared. An unset value is 0, which is SuperJumper and not Null.
 */
namespace Fivelane.Game;

/// <summary>How a tile moves while the ball comes near; the tile animator runs one animator for each.</summary>
public enum TileAnimType
{
    // jumps
    SuperJumper, Jump, MoveJumpLeft, MoveJumpRight,

    // classic hazards and scenery
    Riser, RiserSlider, Crusher, CrusherFaller, BinaryHammer, BinarySlasher, BinarySlasherMini, Roller, Wyrm, Floater, Tower,
    /// <summary>
    /// Here a slider directly follows its plain form, as TowerSlider (15) follows Tower (14). That
    /// is no rule for the whole enum: PickupSlider (36) comes two after Pickup (34), so name the
    /// slider instead of adding one.
    /// </summary>
    TowerSlider, Building, BuildingSlider, Tesla, TeslaSlider, Tree, TreeSlider, PalmTree, PalmTreeSlider, Pyramid, PyramidSlider,
    Pillar, PillarSlider, Laser, LaserSlider, FloodLaser, FloodLaserSlider, Spotlight, SpotlightSlider,

    // pickups
    Pickup, PickupFloater, PickupSlider, PickupCollect, Star, StarFloater, StarSlider, StarCollect,

    // ground that moves or breaks
    Slider, Speeder, Save, Mover, Faller,

    // classic machines
    Turbine, TurbineSlider, RadioTower, Turret, Switcher,

    // world 8
    BrickDownOneLine01, BrickDownOneLine02, BrickDownOneLine03, BrickDownOneLine04, BrickDownOneLine05, BrickDownOneLine06,
    /// <summary>
    /// The numbered bricks run without a gap from 52 to 59, across the line break. A member put
    /// between them would break any arithmetic from 01 to 08.
    /// </summary>
    BrickDownOneLine07, BrickDownOneLine08, OneBlockInToOffD, OneBlockInToOff, OneBlockOffToInD,

    // gates
    ShintoRise, ShintoFall,

    // world 9
    EnemyLaser, EnemyRedLaserH, EnemyGreenLaserH, EnemyFloaterAirFallGround, EnemyRotateFourBlock, EnemyLv9TakeBack,
    /// <summary>
    /// The right wall (74) comes before the left one (75), while in the moves below left (78) comes
    /// before right (79). A mirrored kind therefore can't be found by adding or subtracting one; it
    /// has to be named.
    /// </summary>
    EnemeyLaserBlock, EnemyRetroSnaker01, EnemyRetroSnaker02, EnemySnakerWallRight, EnemySnakerWallLeft, EnemySnakerFrontMove,
    EnemySnakerCoiled01, EnemySnakerLeftMove, EnemySnakerRightMove, EnemyVerticalCannon,

    // world 10
    RoadUp, Rotation, EnemyJumpFromL1, EnemyJumpFromR1, EnemyJumpFromL2, EnemyJumpFromR2, LeaningGeneralCube3, EnemyLeaningRiser,
    /// <summary>
    /// EnemyTower (92) and the classic Tower (14) are separate kinds, so a case written for one
    /// does not catch the other.
    /// </summary>
    EnemyMiracle, EnemyLeaningTower, EnemyCollapseTower, EnemyTower, EnemyFallHammerL, EnemyFallHammerR,

    // world 11
    EnemyTombstone, EnemyGhost, EnemyGhostL, EnemyGhostR, EnemyWitchSoup, EnemySkeletonHand, EnemySkeletonL, EnemySkeletonR,
    EnemySkeleton1, EnemySkeleton2, EnemyGhostFormation1, EnemyGhostFormation2, EnemyBatSwarm, EnemyPumpkinLantern, EnemyDoorOpen,
    EnemyDoorClose,

    // worlds 14 and 15
    EnemyUFO, EnemyChrisCard_Tree, EnemyChrisCard_Snowman, EnemyChrisCard_Spirit, EnemyChrisCard_GingerbreadMan,
    EnemyChrisCard_Reindeer, EnemyChrisCard_Environmental, EnemyChrisCard_SantaClaus, ChristmasTreeTo3D, SnowManTo3D,
    /// <summary>
    /// CakeManToRight is 128, the first value too large for a signed byte.
    /// </summary>
    ChristmasManTo3D, CakeManTo3D, ChristmasManRoller, JingleDoorRing, ChristmasMan3D, SnowMan3D, CakeManToLeft, CakeManToRight,
    GiftBallnoon, Fireworks, RotateChristmasTree,

    // world 17
    EnemyPanda, EnemyPendulumL, EnemyPendulumR, EnemyStakesL, EnemyStakesR,

    // world 19
    EnemyExtendTile, EnemyDestroyUp, EnemyDestroyMove, EnemyBee, EnemyGamePad, EnemyPlane, BigBean,

    // worlds 20 and 21
    EnemyCube1, EnemyCube3Pillar, EnemyCube3, EnemyCube6, EnemyCube9, EnemyCube4, EnemyCubeHob, EnemyCubeTurn, EnemyCube5,
    /// <summary>
    /// The number inside a name need not agree with the heading above it, as EnemyLevel23TileDown
    /// shows. Search for the full name rather than for the world.
    /// </summary>
    EnemyLevel23TileDown, EnemyHalfround, EnemyLv20FlyCube, TurnTileCenter, TurnTileLeft1, TurnTileLeft2, TurnTileRight1,
    TurnTileRight2, EnemyLv20Roller,

    // world 23
    EnemyPoker1, EnemyPoker2Left, EnemyPoker2Right, EnemyPoker3Left, EnemyPoker3Right, EnemyMagicDove, EnemyPoker1Lean,
    EnemyPokerTree, EnemyPokerTreeSlider, EnemyTileWhite, EnemyTileBlack, EnemyUmbrellaLeft, EnemyUmbrellaRight, EnemyPokerDoor,
    EnemyBigJoker, EnemySmallJoker, EnemySoldierLeft, EnemySoldierRight,

    // world 25
    PickDownLv25Cube, PickDownLv25Cube1, BeanLv25BrigdeUp, BeanLv25BrigdeDown, EnemyLv25Brigde, EnemyLv25Sound, EnemyLv25SoundLeft,
    EnemyLv25SoundRight, EnemyLv25XiaoBianLeft, EnemyLv25XiaoBianRight, EnemyLv25AirEye, EnemyLv25Tape, EnemyLv25CubeLive,
    EnemyLv25CubeDie, EnemyLv25MoveDici, EnemyLv25Sound3, EnemyLv25CocountTree, EnemyLv25DownLightning, EnemyLv25Gyroscope,
    EnemyLv25Spring,

    // world 26
    EnemyLv26Door, EnemyLv26Pillars1, EnemyLv26God1, EnemyLv26FirePlace, EnemyLv26Castle, EnemyLv26Pillars2, EnemyLv26Dici,
    /// <summary>
    /// EnemyLv34Snow is counted here as 212, far from the other Lv34 names, which begin at 263. A
    /// range check over that later group does not include it.
    /// </summary>
    EnemyLv26God2, EnemyLv26DaDiShuLife, EnemyLv26DaDiShuDie, EnemyLv26Owl, EnemyLv26Tree, EnemyLv34Snow,
    BackwardQueryLv26shangpoLeft, BackwardQueryLv26shangpoRight, BackwardQueryLv26shunyiStart, BackwardQueryLv26shunyiEnd,

    // world 28
    EnemyLv28Wall, EnemyLv28Wall2, BeanLv28BasketballStandsLeft, BeanLv28BasketballStandsRight, BeanLv28BasketballStandsCenter,
    EnemyLv28BlackPlayer, EnemyLv28PlayerLeft, EnemyLv28PlayerRight, EnemyLv28HatPlayer, EnemyLv28Tyre, EnemyLv28Doors,
    EnemyLv28Doors2, EnemyLv28NetDie, BeanLv28BouncePlate, BeanLv28Net, BeanLv28SuperJump, BeanLv28Button,

    // world 30
    BeanJump10Tile, BeanBack6Tile, EnemyLv30Frankenstein, EnemyLv30Corpse, EnemyLv30WitchRight, EnemyLv30SpiderDie,
    EnemyLv30SpiderLife, EnemyLv30Pumpkin, EnemyLv30Tombstone, EnemyLv30Vampire, EnemyLv30Pumpkin2, EnemyLv30Door,
    EnemyLv30Vampire2, EnemyLv30MoveAfterTile, EnemyLv30MoveBeforeTile, EnemyLv30WitchLeft, BeanLv30Cobweb,

    // world 32
    BeanLv32StartReverse, BeanLv32EndReverse, EnemyLv32VerticalLever, BeanLv32Button, EnemyLv32Door, EnemyLv32AirWheel,
    /// <summary>
    /// The values have passed 255 by here, so the enum needs more than a byte. EnemyLv32LightLeft
    /// is 257, and cut down to a byte it would become 1, which is Jump.
    /// </summary>
    EnemyLv32LightLeft, EnemyLv32LightRight, EnemyLv32HorizontalLever, EnemyLv32Cannon,

    // world 34
    GroundTileLeft, GroundTileRight, BeanLv34Jump1Tile, EnemyLv34AirStart, EnemyLv34AirPaintball, EnemyLv34AirBell,
    EnemyLv34AirSocks, EnemyLv34BigCane, EnemyLv34Lollipop, EnemyLv34Tree1, EnemyLv34SmallCane, BeanLv34GiftBox, EnemyLv34Lutou,
    EnemyLv34FirePlace, EnemyLv34Door1, EnemyLv34Door2, EnemyLv34FatherChristmas, EnemyLv34GiftBox2, BeanLv34FatherChristmaShow,
    BeanLv34FatherChristmaHide, EnemyLv34LollipopRight, EnemyLv34LollipopLeft,

    // world 37
    EnemyLv37Forward1Tile, EnemyLv37Forward2Tile, EnemyLv37Forward3Tile, EnemyLv37Forward4Tile, EnemyLv37Forward5Tile,
    GroundTileBefore, GroundTileAfter, EnemyLv37Disc, EnemyLv37Pan, EnemyLv37Sound, EnemyLv37RobotLeft, EnemyLv37RobotRight,
    /// <summary>
    /// The two keyboards are not neighbours: right is 296 and left is 299, with the gear and
    /// EnemyLv37GunLun between them.
    /// </summary>
    EnemyLv37Door, EnemyLv37KeyboardRight, EnemyLv37Gear, EnemyLv37GunLun, EnemyLv37KeyboardLeft,

    // world 40
    EnemyLv40PyramidBack, EnemyLv40PyramidRight, EnemyLv40PyramidLeft, EnemyLv40Bug, EnemyLv40Door, EnemyLv40Column1,
    EnemyLv40Column2, EnemyLv40Eye, EnemyLv40BackTriangle, EnemyLv40Triangle, EnemyLv40Snake, EnemyLv40LeftWall,
    /// <summary>
    /// The tile runs count down from 5 to 2, left before right: _5TileLeft is 313 and _2TileRight
    /// is 320. A larger number in the name thus means a smaller value.
    /// </summary>
    EnemyLv40RightWall, EnemyLv40_5TileLeft, EnemyLv40_5TileRight, EnemyLv40_4TileLeft, EnemyLv40_4TileRight, EnemyLv40_3TileLeft,
    EnemyLv40_3TileRight, EnemyLv40_2TileLeft, EnemyLv40_2TileRight, BeanLv40ShowButton, BeanLv40HideButton, EnemyLv40_CrossLeft,
    EnemyLv40_CrossRight,

    // world 42
    EnemyLv42ThreeGlass, EnemyLv42Column, EnemyLv42Rise, EnemyLv42FieryRings, EnemyLv42PendulumLeft, EnemyLv42PendulumRight,
    EnemyLv42MonocycleRight, EnemyLv42MonocycleLeft, BeanLv42ClownDown, EnemyLv42ClownUp, EnemyLv42TrojanLeft,
    EnemyLv42TrojanRight, EnemyLv42Door, EnemyLv42Circle,

    // world 44
    BeanLv44_Net, BeanLv44_Hand, EnemyLv44SlowPlayer, EnemyLv44QuicklyPlayer, EnemyLv44AD, EnemyLv44Flag, EnemyLv44Trophy,
    EnemyLv44Scoreboard, EnemyLv44Scoreboard02, EnemyLv44Scoreboard03, EnemyLv44Scoreboard04, EnemyLv44Scoreboard05,
    EnemyLv44Scoreboard06, EnemyLv44Triangular, EnemyLv44TriangularLeft, EnemyLv44TriangularRight, EnemyLv44FlyLeft,
    EnemyLv44FlyRight, EnemyLv44Red, EnemyLv44Yellow, EnemyLv44_RightBottom, EnemyLv44_LeftBottom, EnemyLv44_RightTop,
    /// <summary>
    /// PickupAirBig is 364, while the members under the pickups heading are 34 to 41. A test for
    /// pickups by that range would miss it.
    /// </summary>
    EnemyLv44_LeftTop, BeanLv44ShootBall, PickupAirBig, ParticlesLv44Lihua,

    // world 46
    EnemyLv46Light1, EnemyLv46Light2, EnemyLv46door, EnemyLv46fan, EnemyLv46door2, EnemyLv46DoubleTriangle, EnemyLv46Triangle,
    EnemyLv46Column1, EnemyLv46Column2, EnemyLv46Column3, EnemyLv46Column4, EnemyLv46Circle, EnemyLv46JiguanAnimation,
    EnemyLv46JiguanNotAnimation, EnemyLv46ColumnLeft, EnemyLv46ColumnRight, EnemyLv46Club1, EnemyLv46Club2, EnemyLv46ClubMoveLeft,
    EnemyLv46ClubMoveRight, EnemyLv46ClubMoveForword, EnemyLv46ClubMoveBack, EnemyLv46TileMoveLeft, EnemyLv46TileMoveRight,
    EnemyLv46TileMoveForword, EnemyLv46TileMoveBack,

    // world 48
    BeanLv48Fly, Enemy_550_Level48DoorLife, Enemy_551_Level48DoorDie, Enemy_552_Level48sanjiao, Enemy_553_Level48xingxing,
    /// <summary>
    /// The number in such a name is only part of the name. Enemy_554_Level48zhuzi has the value
    /// 397, so casting 554 does not give this member; it gives a value that has no name here.
    /// </summary>
    Enemy_554_Level48zhuzi, Enemy_555_Level48door, Enemy_556_Level48clockLeft, Enemy_557_Level48clockRight,
    Enemy_558_Level48sanjiao, Enemy_559_Level48sanjiaoLeft, Enemy_560_Level48ClubForward, Enemy_560_Level48ClubLeft,
    /// <summary>
    /// Three members share the 560 in their names and differ only in the ending, with the values
    /// 403, 404 and 405. The number alone therefore does not identify a member, and the distance
    /// between name and value changes within the three.
    /// </summary>
    Enemy_560_Level48ClubRight, Enemy_563_Level48Left, Enemy_564_Level48Right, Enemy_565_Level48CenterLeft, Enemy_566_Level48dunzi,
    Enemy_567_Level48dunzi, Enemy_568_Level48dunzi, Enemy_569_Level48dunzi, Enemy_570_Level48dunzi, Enemy_571_Level48Downxing,
    Enemy_572_Level48lowDunLeft, Enemy_573_Level48lowDunRight, Enemy_574_Level48hightDunLeft, Enemy_575_Level48hightDunRight,
    Enemy_576_Level48zhuziLeft, Enemy_577_Level48zhuziRight, Enemy_578_Level48ClockLeft, Enemy_579_Level48ClockRight,
    Enemy_580_Level48baizhong, Enemy_581_Level48sanjiaoRight, Enemy_582_Level48CenterRight,

    // world 50
    BeanDouableJumpTile, Enemy_595_Level50_sanjiao, Enemy_596_Level50_Monster, Enemy_597_Level50_Dunzi,
    Enemy_598_Level50_ShanziRight, Enemy_599_Level50_ShanziLeft, Enemy_600_Level50_Door, Enemy_601_Level50_DoorDie,
    Enemy_602_Level50_Cake, Bean_603_Level50_PipeIn, Bean_604_Level50_PipeOut, Enemy_605_Level50_String_3,
    Enemy_606_Level50_String_Y, Enemy_607_Level50_String_E, Enemy_608_Level50_String_A, Enemy_609_Level50_String_R,
    Enemy_610_Level50_String_S, Enemy_611_Level50_3Years, Enemy_612_Level50_star,

    // world 52
    Enemy_629_Level52_Dapao, Enemy_631_Level52_Bianfu, Enemy_633_Level52_Guiwawa_Right, Enemy_635_Level52_Guiwawa_Left,
    /// <summary>
    /// The numbers in the names go up by two in this group while the values go up by one: 637 is
    /// 449 and 639 is 450.
    /// </summary>
    Enemy_637_Level52_Nanguaren_Left, Enemy_639_Level52_Nanguaren_Right, Enemy_641_Level52_Kulou1, Enemy_643_Level52_Kulou2,
    Enemy_645_Level52_YanjinrenLeft, Enemy_647_Level52_lazhu, Enemy_649_Level52_Hand_Left, Enemy_651_Level52_Hand_Right,
    Enemy_653_Level52_Dianju_Left, Enemy_655_Level52_Dianju_Right, Enemy_657_Level52_Door1, Enemy_659_Level52_Door2,
    Enemy_661_Level52_Door3, Enemy_663_Level52_Nanguatang, Enemy_665_Level52_Nanguaguai_Left, Enemy_667_Level52_Nanguaguai_Right,
    Enemy_669_Level52_Nanguaguai_Forword,

    /// <summary>
    /// Stands last, so its value, now 466, grows with each member added before it. Compare with the
    /// name and not with a number. Since it is not 0, a field or array element that should start as
    /// Null has to be set to it explicitly.
    /// </summary>
    Null,
}
