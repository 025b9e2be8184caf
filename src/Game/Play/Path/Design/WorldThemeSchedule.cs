namespace Fivelane.Game;

/// <summary>
/// The theme changes of one world with two places in them: the current one follows the ball and gives the colours, the
/// generating one follows the rows being built ahead of it and gives scenery and effects.
/// </summary>
public sealed class WorldThemeSchedule
{
    readonly ThemeChange[] changes;
    readonly int lastEntry;
    bool currentDone, generatingDone;

    public WorldThemeSchedule(ThemeChange[] changes)
    {
        this.changes = changes;
        lastEntry = changes.Length - 1;
        ResetRun();
    }

    /// <summary>Place of the theme under the ball; a checkpoint keeps it and writes it back.</summary>
    public int currentEntry { get; set; }

    /// <summary>Place of the theme that new rows are built in.</summary>
    public int generatingEntry { get; set; }

    public ThemeChange Current => changes[currentEntry];
    public ThemeChange Generating => changes[generatingEntry];
    public ThemeChange Next => changes[Math.Min(currentEntry + 1, lastEntry)];
    public ThemeChange First => changes[0];
    public IReadOnlyList<ThemeChange> Changes => changes;

    public void ResetRun()
    {
        currentEntry = generatingEntry = 0;
        currentDone = generatingDone = lastEntry == 0;
    }

    /// <summary>Moves on to the theme at the row; false when it is still the same one.</summary>
    public bool AdvanceCurrent(int row)
    {
        if (currentDone) return false;
        int before = currentEntry;
        currentEntry = Advance(before, row);
        currentDone = currentEntry == lastEntry;
        return currentEntry != before;
    }

    /// <summary>Moves on to the theme that a row being built belongs to.</summary>
    public void AdvanceGenerating(int row)
    {
        if (generatingDone) return;
        generatingEntry = Advance(generatingEntry, row);
        generatingDone = generatingEntry == lastEntry;
    }

    // Only the next change is looked at each time: the one that stands out of order in world 32 is passed with its predecessor.
    int Advance(int entry, int row)
    {
        while (entry < lastEntry && row >= changes[entry + 1].row) entry++;
        return entry;
    }
}
