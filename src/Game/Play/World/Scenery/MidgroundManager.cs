namespace Fivelane.Game;

/// <summary>
/// The scenery below and beside the path: a ring of rows that goes along with the camera. The row that falls behind comes back at the front
/// with a new piece. Poor devices have none.
/// </summary>
public static class MidgroundManager
{
    const int Rows = 31, RowsBehind = 3;

    /// <summary>How fast the land behind the menu changes.</summary>
    const float SinkSeconds = 0.4f, ComeUpSeconds = 0.7f;

    static readonly MidgroundConfig[] configs = MidgroundTable.Create();

    static MidgroundGenerator[] generators = [];
    static IndexCycler newestSlot = new(1), walkSlot = new(1), configIndex = new(configs.Length);
    static bool isActive;
    static float nextRow, rowOffset, lastCameraY;

    /// <summary>Seconds until what sinks away is replaced; 0 while nothing is.</summary>
    static float replacedIn;

    /// <summary>Whole units that the camera still has to go until the next row comes.</summary>
    static int rowCountdown;

    /// <summary>The scenery of the theme that new rows belong to.</summary>
    internal static MidgroundConfig CurrentConfig => configs[configIndex.Current];

    internal static float TakeRow() => nextRow++ + rowOffset;

    public static void Initialize(int themeIndex) => ConfigureMidground(themeIndex);
    public static void Initialize(int themeIndex, float offset) => ConfigureMidground(themeIndex, offset);

    /// <summary>Begins anew with the scenery of a theme, from a place along the path on.</summary>
    public static void ConfigureMidground(int themeIndex, float offset = 0)
    {
        if (!DeviceQualityChecker.QualityIsNotPour) return;
        if (isActive) GiveBackAll();
        else
        {
            generators = new MidgroundGenerator[Rows];
            (newestSlot, walkSlot) = (new IndexCycler(generators.Length), new IndexCycler(generators.Length));
        }
        configIndex.SetCurrent(themeIndex);
        (rowOffset, nextRow) = (offset, -RowsBehind);
        for (int i = 0; i < generators.Length; i++) generators[i] = new MidgroundGenerator();
        (rowCountdown, replacedIn) = (1, 0);
        newestSlot.SetCurrent(-1);
        isActive = true;
        lastCameraY = Camera.Main?.Transform.Position.Y ?? 0;
    }

    /// <summary>What stands sinks away; rows that come from now on belong to the new theme.</summary>
    public static void StartGeneratingFor(int themeIndex)
    {
        if (!isActive) return;
        WarnOfRange(themeIndex, nameof(StartGeneratingFor));
        configIndex.SetCurrent(themeIndex);
        foreach (var row in generators) row.BeginExit();
    }

    /// <summary>
    /// The same at once, for whoever looks at a world without rolling into it: what stands sinks fast,
    /// and that of the new theme comes up in its place.
    /// </summary>
    public static void ReplaceBy(int themeIndex)
    {
        if (!isActive) return;
        foreach (var row in generators) row.BeginExit(SinkSeconds);
        StartGeneratingFor(themeIndex);
        if (replacedIn <= 0) replacedIn = SinkSeconds;
    }

    /// <summary>Follows the camera. At most one row comes per frame, and none when the camera goes back.</summary>
    public static void UpdateMidground(float cameraY)
    {
        if (!isActive) return;
        if (replacedIn > 0 && (replacedIn -= Time.Smooth) <= 0) ComeUp(cameraY);
        int crossed = MathUtils.FloorToInt(cameraY) - MathUtils.FloorToInt(lastCameraY);
        lastCameraY = cameraY;
        if (crossed > 0 && (rowCountdown -= crossed) <= 0)
        {
            var farthestBehind = generators[newestSlot.Next()];
            farthestBehind.Pass();
            farthestBehind.Regenerate();
            rowCountdown = 1;
        }
        walkSlot.CopyFrom(newestSlot);
        for (int i = 0; i < generators.Length; i++)
        {
            generators[walkSlot.Current].UpdatePosition((i + cameraY % 1) / generators.Length, cameraY);
            walkSlot.MoveBack();
        }
    }

    public static void TryClear()
    {
        if (!isActive) return;
        GiveBackAll();
        isActive = false;
    }

    /// <summary>Replaces all scenery at once.</summary>
    public static void SwitchTo(int themeIndex, float offset)
    {
        if (!isActive) return;
        WarnOfRange(themeIndex, nameof(SwitchTo));
        TryClear();
        ConfigureMidground(themeIndex, offset);
    }

    static void ComeUp(float cameraY)
    {
        ConfigureMidground(configIndex.Current, cameraY + 1);
        lastCameraY = cameraY;
        foreach (var row in generators) row.BeginArrival(ComeUpSeconds);
    }

    static void GiveBackAll()
    {
        foreach (var row in generators) row.GiveBackGeo();
    }

    static void WarnOfRange(int themeIndex, string operation)
    {
        if (MathUtils.IsInvalidIndex(themeIndex, configs))
            Log.Warning($"BGMN: ERROR: Attempt to {operation}() new world num with a value of {themeIndex} - "
                + $"outside of value range 0 to {configs.Length - 1}.  Indexing back within range");
    }
}
