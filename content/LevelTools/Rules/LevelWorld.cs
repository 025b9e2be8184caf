namespace Fivelane.Levels;

/// <summary>A world as its level must fit it: length, speed, beat and themes from the game, and the models it can show.</summary>
public sealed class LevelWorld
{
    public const int Count = 53;

    /// <summary>Music and ball start together with the ball at row 2, so beats fall on this row and every Beat rows after it.</summary>
    public const int FirstBeatRow = 2;

    static readonly LevelWorld[] all = [.. Enumerable.Range(1, Count).Select(number => new LevelWorld(number))];

    readonly WorldData data;
    readonly Lazy<Dictionary<int, GeoType>[]> models, later;
    readonly Lazy<IReadOnlySet<int>> codes;

    LevelWorld(int number)
    {
        Number = number;
        data = LevelDesigner.GetWorldData(number);
        Themes = LevelDesigner.GetThemeChanges(number);
        models = new(() => TileRules.FindModels(this, -GameTiles.BuiltAhead));
        later = new(() => TileRules.FindModels(this, 0));
        codes = new(() => TileRules.All.Select(rule => rule.Id).Where(code => models.Value.Concat(later.Value).All(theme => IsThere(theme[code]))).ToHashSet());
    }

    public int Number { get; }
    public int Rows => data.Length;
    public int Beat => (int)data.BeatLength;
    public IReadOnlyList<ThemeChange> Themes { get; }

    /// <summary>Codes that have a model under every theme of the world.</summary>
    public IReadOnlySet<int> Codes => codes.Value;

    public static LevelWorld Of(int number) => all[number - 1];

    /// <summary>What stands on a code's tile in a segment that starts in the given row; <see cref="GeoType.Null"/> for nothing.</summary>
    public GeoType ModelAt(int start, int code) => models.Value[ThemeAt(start)].GetValueOrDefault(code, GeoType.Null);

    /// <summary>How many such tiles can be in sight; none when a new start from a checkpoint would ask for a model that the world has not.</summary>
    public int PiecesAt(int start, int code) => IsThere(later.Value[ThemeAt(start)].GetValueOrDefault(code, GeoType.Null)) ? PoolPlans.Of(Number, ModelAt(start, code)) : 0;

    int ThemeAt(int row) => Math.Max(0, Themes.TakeWhile(t => t.row <= row).Count() - 1);

    bool IsThere(GeoType model) => model == GeoType.Null || PoolPlans.Of(Number, model) > 0;

    /// <summary>Rows a second at a row of the path.</summary>
    public float Speed(float row)
    {
        // Where the speed stops growing before the end, it does so when the path ahead of the ball reaches that row.
        int growing = data.AccelerationRows < Rows ? data.AccelerationRows - GameTiles.BuiltAhead : data.AccelerationRows;
        return data.VelocityRange.Lerp(Math.Min(row, growing) / data.AccelerationRows);
    }
}
