namespace Fivelane.Levels;

/// <summary>
/// Watches the running game for floor that looks like a hole: a pool that is too small takes the piece of a tile in sight for another tile.
/// </summary>
sealed class MissingPieces
{
    readonly SortedDictionary<(int Row, int Lane), GeoType> found = [];

    /// <summary>"13 tiles in sight lost their piece, first a TileX1 in row 83", or nothing.</summary>
    public override string ToString() => found.Count == 0 ? "" : $"{found.Count} tiles in sight lost their piece, first a {found.First().Value} in row {found.First().Key.Row}";

    /// <summary>Looks at all tiles from the ball to the farthest one shown.</summary>
    public void Look()
    {
        if (!GameManager.GameStarted || GameManager.GameOver) return;
        for (int row = Ball.RowNum; row <= Ball.RowNum + BufferManager.RowsToBufferAhead; row++)
            for (int lane = 0; lane < LevelText.Lanes; lane++)
                if (GameManager.TileBoard.TileAt(row, lane) is { IsGeoDisplayed: true, IsGeoHidden: false, PrefabID.IsValid: true, GeoTransform: null } tile) found.TryAdd((row, lane), tile.PrefabID.GeoType);
    }
}
