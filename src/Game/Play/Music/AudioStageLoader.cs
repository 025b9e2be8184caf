using System.Text;

namespace Fivelane.Game;

/// <summary>
/// A help for authors: notes, while a level is played, on which rows the beats of a track fall,
/// and writes a level text with jump tiles there. Switched off, it does nothing at all.
/// </summary>
public static class AudioStageLoader
{
    const int Rows = 1700, SegmentRows = 15;
    const string Plain = "0,0,1,0,0,", PlainBeat = "0,0,2,0,0,", Start = "182,182,182,182,182,", StartBeat = "182,182,2,182,182,";

    /// <summary>To be set by developers, before the start.</summary>
    public static bool recordEnabled;

    static AudioStageData? stageData;
    static double start;
    static int nextBeat;
    static readonly List<int> beatRows = [];

    public static void LoadStage()
    {
        if (recordEnabled && Assets.Load<DataAsset>("line") is { } text) stageData = AudioStageData.FromText(text.Text);
    }

    public static void BeginRecording()
    {
        if (!recordEnabled) return;
        (start, nextBeat) = (Time.Real, 0);
        beatRows.Clear();
    }

    /// <summary>Takes the ball's row for the next beat once its time has come; at most one beat a call.</summary>
    public static void RecordBeat(Tile? tile)
    {
        if (!recordEnabled || tile is null || stageData is null || nextBeat >= stageData.m_indexsCount) return;
        double elapsed = (Time.Real - start) * 1000;
        if (!(elapsed >= stageData.TimeOf(nextBeat))) return;
        beatRows.Add(Ball.RowNum);
        nextBeat++;
    }

    /// <summary>Writes the rows as they are and counted from the top of a level text, and the text itself.</summary>
    public static void WriteRecording()
    {
        if (!recordEnabled) return;
        string rows = string.Concat(beatRows.Select(static r => $"{r}\r\n"));
        EngineLog.Info("rowNum\r\n" + rows);
        try
        {
            File.WriteAllText("rowNum.txt", rows);
            File.WriteAllText("rowNum2.txt", string.Concat(beatRows.Select(static r => $"{Rows - 1 - r}\r\n")));
            File.WriteAllText($"level{CurrentWorld.Num}.txt", LevelText());
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            EngineLog.Error($"The recorded beats can't be written: {e.Message}");
        }
    }

    /// <summary>The far end is the first line; rows beyond the text have no line.</summary>
    static string LevelText()
    {
        var beats = beatRows.ToHashSet();
        var text = new StringBuilder();
        for (int line = 0; line < Rows; line++)
        {
            bool starts = line % SegmentRows == 0, beat = beats.Contains(Rows - 1 - line);
            text.Append(starts ? beat ? StartBeat : Start : beat ? PlainBeat : Plain).Append("\r\n");
        }
        return text.ToString();
    }
}
