namespace Fivelane.Levels;

/// <summary>
/// Watches the running game for tiles that lost their model: a pool that is too small takes a piece in sight for another tile. Floor then looks
/// like a hole, and what stood there is gone.
/// </summary>
sealed class MissingPieces
{
    readonly SortedDictionary<(int Row, int Lane), string> found = [];

    /// <summary>"13 tiles in sight lost their pieces, first TileX1 in row 83", or nothing.</summary>
    public override string ToString() =>
        found.Count == 0 ? "" : $"{found.Count} tiles in sight lost their pieces, first {found.First().Value} in row {found.First().Key.Row}";

    /// <summary>Looks at all tiles from the ball to the farthest one shown.</summary>
    public void Look()
    {
        if (!GameManager.GameStarted || GameManager.GameOver) return;
        for (int row = Ball.RowNum; row <= Ball.RowNum + BufferManager.RowsToBufferAhead; row++)
            for (int lane = 0; lane < LevelText.Lanes; lane++)
                if (TileBoard.Present.TileAt(row, lane) is { IsGeoDisplayed: true } tile && HasLost(tile)) found.TryAdd((row, lane), Describe(tile));
    }

    /// <summary>A tile loses all its pieces with the first that is taken.</summary>
    static bool HasLost(Tile tile) =>
        tile is { PrefabID.IsValid: true, IsGeoHidden: false, GeoTransform: null }
        || tile is { HasAddition: true, AdditionPrefabID.IsValid: true, AdditionTransform: null };

    static string Describe(Tile tile) =>
        string.Join(" or ", new[] { tile.PrefabID, tile.AdditionPrefabID }.Where(piece => piece.IsValid).Select(piece => piece.GeoType));
}
