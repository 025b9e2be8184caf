namespace Fivelane.Game;

/// <summary>
/// The authored design of all worlds, asked for the world being played: length, speed, beat, themes, and what kind of
/// segment comes next.
/// </summary>
public static partial class LevelDesigner
{
    public const int MaxDifficulty = 53;
    public static string MaxDifficultyAsChar => SegmentKey.LetterOf(MaxDifficulty);

    /// <summary>Rows a second that the worlds' speeds are shares of; shares above 1 go beyond it.</summary>
    public static FloatRange GlobalVelocityRange => WorldTable.GlobalVelocityRange;

    static readonly WorldData[] worldData = WorldTable.Worlds;
    static readonly SegmentPattern[] worldRhythms = new SegmentPattern[worldData.Length];

    // Asked once: a quality chosen later must not change a schedule that a run is in.
    static readonly WorldThemeSchedule[] worldThemes = ThemeSchedules.Create(DeviceQualityChecker.QualityIsHigh);

    static LevelDesigner() => InitWorldRhythms();

    /// <summary>Rows skipped at the start of the world; 0 but for a debug start.</summary>
    public static int StartOffset { get; set; }

    public static WorldData CurrentWorldData => worldData[CurrentWorld.Index];
    public static string WorldName => CurrentWorldData.Name;
    public static int WorldLength => CurrentWorldData.Length;
    public static bool WorldIsEndless => CurrentWorldData.IsEndless;
    public static bool WorldIsNotEndless => CurrentWorldData.IsNotEndless;
    public static bool RandomStart => CurrentWorldData.RandomStart;
    public static float BeatLength => CurrentWorldData.BeatLength;
    public static float VelocityMin => CurrentWorldData.VelocityRange.Minimum;
    public static float VelocityMax => CurrentWorldData.VelocityRange.Maximum;
    public static bool VelocityIsMaxed => CurrentWorldData.VelocityIsMaxed;
    public static bool VelocityIsNotMaxed => !VelocityIsMaxed;
    public static float GetVelocity(int row) => CurrentWorldData.VelocityAt(row);
    public static float TimeOf(int row) => CurrentWorldData.TimeOf(row);
    public static int RowOf(int time) => CurrentWorldData.RowOf(time);

    public static string NextWorldName => worldData[CurrentWorld.Next - 1].Name;
    public static string GetName(int worldNumber) => worldData[worldNumber - 1].Name;

    /// <summary>The design of any world, by number.</summary>
    public static WorldData GetWorldData(int worldNumber) => worldData[worldNumber - 1];

    /// <summary>Every world plays its own level file from end to end.</summary>
    public static void InitWorldRhythms()
    {
        for (int i = 0; i < worldRhythms.Length; i++) worldRhythms[i] = new SegmentPattern(new SegmentTypeChooser(100, SegmentType.Level));
    }

    /// <summary>Kind and difficulty of the segment that starts at the row. The run's first segment is chosen without a time.</summary>
    public static SegmentKey GetSegmentChoice(bool useTime, int row)
    {
        var world = CurrentWorldData;
        var type = LevelLoader.DebugSegmentType ?? worldRhythms[CurrentWorld.Index].Choose(useTime ? world.TimeOf(row) : 0, out _);
        return new SegmentKey(type, world.DifficultyAt(row));
    }

    /// <summary>Brings all worlds back to the state at the start of a run.</summary>
    public static void Reset()
    {
        foreach (var world in worldData) world.ResetRun();
        foreach (var rhythm in worldRhythms) rhythm.ResetRun();
        foreach (var themes in worldThemes) themes.ResetRun();
    }
}
