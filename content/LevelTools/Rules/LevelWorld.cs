namespace Fivelane.Levels;

/// <summary>A world as its level must fit it: length, speed, beat and themes from the game, and the models it can show.</summary>
public sealed class LevelWorld
{
    public const int Count = 53;

    /// <summary>Music and ball start together with the ball at row 2, so beats fall on this row and every Beat rows after it.</summary>
    public const int FirstBeatRow = 2;

    /// <summary>Rows that are built ahead of the ball.</summary>
    const int BuiltAhead = 25;

    static readonly LevelWorld[] all = [.. Enumerable.Range(1, Count).Select(number => new LevelWorld(number))];

    readonly WorldData data;
    readonly Lazy<Dictionary<int, GeoType>[]> models;
    readonly Lazy<IReadOnlySet<int>> codes;

    LevelWorld(int number)
    {
        Number = number;
        data = LevelDesigner.GetWorldData(number);
        Themes = LevelDesigner.GetThemeChanges(number);
        models = new(() => TileRules.FindModels(this));
        codes = new(() => TileRules.All.Select(rule => rule.Id).Where(code => models.Value.All(theme => IsThere(theme[code]))).ToHashSet());
    }

    public int Number { get; }
    public int Rows => data.Length;
    public int Beat => (int)data.BeatLength;
    public IReadOnlyList<ThemeChange> Themes { get; }

    /// <summary>Codes that have a model under every theme of the world.</summary>
    public IReadOnlySet<int> Codes => codes.Value;

    /// <summary>What stands on a code's tile in the theme of a row.</summary>
    public GeoType ModelAt(int row, int code) => models.Value[Math.Max(0, Themes.TakeWhile(t => t.row <= row).Count() - 1)].GetValueOrDefault(code, GeoType.Null);

    public static LevelWorld Of(int number) => all[number - 1];

    bool IsThere(GeoType model) => model == GeoType.Null || PoolPlans.Of(Number, model) > 0;

    /// <summary>Rows a second at a row of the path.</summary>
    public float Speed(float row)
    {
        // Where the speed stops growing before the end, it does so when the path ahead of the ball reaches that row.
        int growing = data.AccelerationRows < Rows ? data.AccelerationRows - BuiltAhead : data.AccelerationRows;
        return data.VelocityRange.Lerp(Math.Min(row, growing) / data.AccelerationRows);
    }
}
