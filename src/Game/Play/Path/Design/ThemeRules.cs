namespace Fivelane.Game;

/// <summary>
/// What is different on the path under some themes. Nobody else asks for a theme's number: the run takes the rules from the theme under the ball,
/// and levels are judged by the same.
/// </summary>
public sealed record ThemeRules
{
    static readonly ThemeRules usual = new();

    static readonly ThemeRules[] byTheme = Spread(
        ([18, 19, 20, 21, 29], usual with { LeaningCubesFire = true }),
        ([32, 33], usual with { TreesGrowCrownFirst = true }),
        ([35], usual with { ExtendTileColor = Color.Bytes(12, 246, 0) }),
        ([36], usual with { ExtendTileColor = Color.Bytes(200, 200, 200, 200) }),
        ([41, 42], usual with { LasersAreQuiet = true }),
        ([43], usual with { FireIsBlue = true }),
        ([45, 46], usual with { RowsCountOnce = true }),
        ([47, 48, 49], usual with { RowsCountOnce = true, RowsThrownBack = 8, SlowRows = 10 }),
        ([50, 51], usual with { Barrier = (TileVal.EnemyLv32Door, "anim2"), ExtendTileColor = Color.Bytes(130, 68, 98) }),
        ([52, 53], usual with { RowsCountOnce = true, RowsThrownBack = 8, IsWinter = true, RiserStep = 1 }),
        ([62, 63], usual with { RowsCountOnce = true, FastRows = 20 }),
        ([72, 73], usual with { AcceleratedPace = 1.6f }));

    /// <summary>Rows for which a plate slows the ball down, or speeds it up.</summary>
    public int SlowRows { get; private init; } = 20;
    public int FastRows { get; private init; } = 40;

    /// <summary>How many times faster an accelerating plate makes the ball.</summary>
    public float AcceleratedPace { get; private init; } = 2;

    /// <summary>Rows that a throwing plate rolls the ball back.</summary>
    public float RowsThrownBack { get; private init; } = 2.8f;

    /// <summary>Tiles push the ball back here; a row counts only when it is entered from behind.</summary>
    public bool RowsCountOnce { get; private init; }

    /// <summary>What a button opens, and the clip of its opening.</summary>
    public (TileVal Tile, string Clip) Barrier { get; private init; } = (TileVal.EnemyLv28Wall2, "anim1");

    /// <summary>Presents fall from the sky, and one can dress the ball as a snowman.</summary>
    public bool IsWinter { get; private init; }

    // How things look and sound.
    public bool LeaningCubesFire { get; private init; }
    public bool TreesGrowCrownFirst { get; private init; }
    public bool LasersAreQuiet { get; private init; }
    public bool FireIsBlue { get; private init; }
    public Color ExtendTileColor { get; private init; } = Color.Bytes(0, 162, 255);

    /// <summary>Height of each part of a riser.</summary>
    public float RiserStep { get; private init; } = 0.625f;

    /// <summary>The rules of a theme, numbered from 1.</summary>
    public static ThemeRules Of(int theme) => byTheme[theme];

    public int RowsAtOtherSpeed(bool faster) => faster ? FastRows : SlowRows;

    /// <summary>Factor that a tile puts on the ball's speed; 1 for one that leaves it.</summary>
    public float PaceFrom(TileVal tile) => tile switch
    {
        TileVal.BeanLv25Accelerate => AcceleratedPace,
        TileVal.BeanLv44ShootBall => 2,
        TileVal.BeanLv25Deceleration or TileVal.BeanLv30Cobweb or TileVal.BeanSimulationDeceleration => 0.5f,
        _ => 1,
    };

    static ThemeRules[] Spread(params ReadOnlySpan<(int[] Themes, ThemeRules Rules)> table)
    {
        var all = new ThemeRules[100];
        Array.Fill(all, usual);
        foreach (var (themes, rules) in table)
            foreach (int theme in themes) all[theme] = rules;
        return all;
    }
}
