namespace Fivelane.Game;

public enum TileType { Ground, Air, Jump, SuperJump, Enemy, Mover, MoverAuto, LaserTrigger, Rotation, Bean, BackwardQuery }

/// <summary>What the ground is made of. Fragile ground crumbles behind the ball; its kind says which tiles crumble together.</summary>
public enum TileSurface
{
    Standard, Jump, Finish,
    Fragile0, Fragile1, Fragile2, FragileChecker, FragileRow, FragileColumn,
    Speed, Null,
}

public enum PickupType { Big, BigFloater, BigSlider, Star, StarFloater, StarSlider, AirBig, AirCrown, Null }

/// <summary>How a tile treats the ball on the second floor.</summary>
public enum DeathType { Null, RollOnDeath, JumpToDeath, NotJumpToDeath }

/// <summary>The sides of a tile that are cut off from its neighbours; <see cref="All"/> makes it an island.</summary>
public enum TileSide
{
    Top, Bottom, Left, Right, TopLeft, TopRight, BottomLeft, BottomRight,
    BottomLeftRight, TopLeftRight, TopBottomRight, TopBottomLeft, TopBottom, LeftRight, All, Null,
}

/// <summary>The shape in which a hazard endangers the cells around it.</summary>
public enum AdjacencyPattern
{
    OneSide, BothSides, Area, Cross, Corners, Connected, Offset, TopLeftRight, BottomLeftRight,
    Triangle, Cube6, Cube9, Cube4, Halfround, Roller, Null,
}
