using V = Fivelane.Game.TileVal;

namespace Fivelane.Game;

/// <summary>Tells for every code of the tile maps what it makes.</summary>
public static partial class TileCodes
{
    static readonly TileCode?[] codes;

    static TileCodes() => codes = Build(); // after the tables of the other file

    /// <summary>Null for <see cref="TileVal.Empty"/> and for numbers that make no tile of their own.</summary>
    public static TileCode? Find(int code) => (uint)code < (uint)codes.Length ? codes[code] : null;

    static TileCode?[] Build()
    {
        var values = Enum.GetValues<V>();
        var made = new TileCode?[(int)values[^1] + 1];
        foreach (var code in values)
            if (table.TryGetValue(code, out var known)) made[(int)code] = known;
            else if (Tile.IsTrigger(code)) made[(int)code] = Bean(TileAdditionType.Null);
            else if (Enum.TryParse(code.ToString(), out TileAdditionType sameName)) made[(int)code] = new(TileType.Enemy, sameName);

        foreach (var (code, like) in hidden) made[(int)code] = made[(int)like]! with { IsHidden = true };
        foreach (var (code, like) in secondFloor) made[(int)code] = made[(int)like]! with { IsSecondFloor = true };
        made[(int)V.Second_EnemyFloaterAirFallGround] = made[(int)V.EnemyFloaterAirFallGround]; // comes down from there to the ground
        foreach (var code in outside) made[(int)code] = made[(int)code]! with { IsOutside = true };
        return made;
    }
}
