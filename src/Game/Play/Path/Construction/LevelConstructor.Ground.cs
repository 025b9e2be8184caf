using static Fivelane.Game.Direction;

namespace Fivelane.Game;

// Chooses ground pieces so that joined tiles look like one: a piece has a rim on its open sides and a notch at open corners.
public static partial class LevelConstructor
{
    static readonly Direction[] corners = [TopRight, BottomRight, BottomLeft, TopLeft];

    /// <summary>By direction: whether the neighbour joins the tile being set up.</summary>
    static readonly bool[] connectedNeighbours = new bool[8];

    /// <summary>Whether two neighbouring tiles join into one piece of ground, and so move and fall together.</summary>
    public static bool CanConnect(Tile? a, Tile? b, Direction direction)
    {
        if (a is null || b is null || IsApart(a) || IsApart(b) || a.IsSecondFloor != b.IsSecondFloor) return false;
        if (a.IsFragile || b.IsFragile) return a.IsFragile && b.IsFragile && CrumbleTogether(a, b);
        if (a.IsSlider || b.IsSlider) return a.IsSlider && b.IsSlider && a.RowIndex == b.RowIndex;
        return direction switch
        {
            Top => !a.HasTopEdge && !b.HasBottomEdge,
            Right => !a.HasRightEdge && !b.HasLeftEdge,
            Bottom => !a.HasBottomEdge && !b.HasTopEdge,
            Left => !a.HasLeftEdge && !b.HasRightEdge,
            _ => true,
        };
    }

    static bool IsApart(Tile tile) =>
        tile.IsIsolated || tile.IsGeoHidden || tile.IsAirbourne || tile.IsJump || tile.IsMoved || tile.dangerType == TileAdditionType.Switcher;

    static bool CrumbleTogether(Tile a, Tile b)
    {
        if (Either(TileSurface.FragileChecker)) return false;
        if (Either(TileSurface.FragileRow)) return a.RowIndex == b.RowIndex;
        if (Either(TileSurface.FragileColumn)) return a.TileIndex == b.TileIndex;
        return a.groundType == b.groundType;

        bool Either(TileSurface surface) => a.groundType == surface || b.groundType == surface;
    }

    static GeoType ChooseGroundGeo(Tile tile, int row, int column, out int rotation)
    {
        foreach (var direction in Directions.AllDirections)
        {
            var step = Directions.ToOffset(direction);
            connectedNeighbours[(int)direction] = CanConnect(tile, CellAt(row + step.Y, column + step.X), direction);
        }
        int openSides = CountOpen(Directions.MainDirections);
        // A corner beside an open side has no notch of its own.
        foreach (var corner in corners)
            if (!IsConnected(corner) && !(IsConnected(corner - 1) && IsConnected((Direction)(((int)corner + 1) & 7))))
                connectedNeighbours[(int)corner] = true;
        int openCorners = CountOpen(corners);

        switch (openSides)
        {
            case 0: return ChooseInner(openCorners, out rotation);
            case 1:
                rotation = FirstSide(connected: false);
                return ChooseAtEdge(tile, openCorners, rotation);
            case 2 when IsConnected(Top) == IsConnected(Bottom):
                rotation = IsConnected(Top) ? 1 : 0;
                return GeoType.TileI;
            case 2:
                rotation = IsConnected(Bottom) ? IsConnected(Left) ? 0 : 3 : IsConnected(Left) ? 1 : 2;
                if (openCorners > 1) Report("L", tile, openCorners);
                return openCorners == 1 ? GeoType.TileL1 : GeoType.TileL;
            case 3:
                rotation = FirstSide(connected: true);
                return GeoType.TileD;
            default:
                rotation = 0;
                tile.SetAsIsolated();
                return GeoType.TileO;
        }
    }

    static GeoType ChooseInner(int openCorners, out int rotation)
    {
        rotation = 0;
        switch (openCorners)
        {
            case 0: return GeoType.TileX;
            case 1:
                rotation = FirstCorner(connected: false);
                return GeoType.TileX1;
            case 2:
                for (int i = 0; i < 4; i++)
                    if (!IsConnected(corners[i]) && !IsConnected(corners[(i + 1) & 3]))
                    {
                        rotation = i;
                        return GeoType.TileX2a;
                    }
                rotation = IsConnected(BottomRight) ? 0 : 1;
                return GeoType.TileX2b;
            case 3:
                rotation = FirstCorner(connected: true);
                return GeoType.TileX3;
            default: return GeoType.TileX4;
        }
    }

    static GeoType ChooseAtEdge(Tile tile, int openCorners, int openSide)
    {
        if (openCorners > 2) Report("T", tile, openCorners);
        return openCorners switch
        {
            1 => IsConnected(corners[(openSide + 2) & 3]) ? GeoType.TileT1a : GeoType.TileT1b, // on which side of the far edge the notch lies
            2 => GeoType.TileT2,
            _ => GeoType.TileT,
        };
    }

    static Tile? CellAt(int row, int column) =>
        column < 0 || column >= Columns ? null
        : row < 0 ? AcrossJoint(before, row, column)
        : row >= Rows ? AcrossJoint(behind, row, column)
        : segmentGrid[row, column];

    static bool IsConnected(Direction direction) => connectedNeighbours[(int)direction];

    static int CountOpen(Direction[] directions)
    {
        int open = 0;
        foreach (var direction in directions)
            if (!IsConnected(direction)) open++;
        return open;
    }

    static int FirstSide(bool connected) => First(Directions.MainDirections, connected);
    static int FirstCorner(bool connected) => First(corners, connected);

    static int First(Direction[] directions, bool connected)
    {
        for (int i = 0; i < directions.Length; i++)
            if (IsConnected(directions[i]) == connected) return i;
        return 0;
    }

    static void Report(string kind, Tile tile, int openCorners) =>
        EngineLog.Error($"LVCN: ERROR: unexpected number of emptyCorners for {kind}-type tile of: {openCorners} ({tile.RowIndex} {tile.TileIndex})");
}
