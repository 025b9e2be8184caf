using System.Globalization;
using Fivelane.Levels;

namespace Fivelane.Content;

/// <summary>Turns the rows of the checkpoints into places on the levels' maps.</summary>
public sealed class CheckpointsStep : IBuildStep
{
    /// <summary>The middle lane, as maps count columns.</summary>
    const float Middle = 3;

    /// <summary>Rows before and behind a checkpoint in which the ball must find floor.</summary>
    const int Before = 1, Behind = 8;

    /// <summary>Seconds of road that a fall may cost.</summary>
    const float LongestWay = 45;

    public string[] Code =>
        ["content/Build/Levels/CheckpointsStep.cs", "content/LevelTools/Text/*.cs", "content/LevelTools/Rules/LevelWorld.cs",
        "src/Game/Data/Records/ArchivingScriptable.cs", "src/Game/Play/Run/Checkpoints/ArchivingManager.cs"];

    public IEnumerable<Job> Plan(Sources sources)
    {
        foreach (var source in sources.Find("content/levels/checkpoints.txt"))
        {
            SourceFile[] levels = [.. sources.Find("content/levels/worlds/Level*.txt")];
            yield return new Job("checkpoints", [source, .. levels], output => Pack(source, levels, output));
        }
    }

    static void Pack(SourceFile source, SourceFile[] levels, Output output)
    {
        var checkpoints = new ArchivingScriptable();
        for (int i = 0; i < source.Lines.Length; i++)
        {
            string line = source.Lines[i];
            if (line == "" || line[0] == '#') continue;
            int[] numbers =
            [
                .. line.Split([':', ' '], StringSplitOptions.RemoveEmptyEntries)
                    .Select(n => int.TryParse(n, CultureInfo.InvariantCulture, out int v) ? v : -1)
            ];
            int level = numbers[0];
            if (!line.Contains(':') || numbers.Contains(-1))
                output.Report(source.Fault(i + 1, "A line is a world, a colon and the rows of its checkpoints"));
            else if (checkpoints.m_datas.Exists(d => d.m_levelNumber == level)) output.Report(source.Fault(i + 1, $"World {level} comes twice"));
            else if (!numbers.Skip(1).SequenceEqual(numbers.Skip(1).Order().Distinct()))
                output.Report(source.Fault(i + 1, "The ball must reach each checkpoint after the one before it"));
            else if (levels.FirstOrDefault(l => l.Name == $"Level{level}") is { } text && FindUnfit(text, numbers[1..]) is { } row)
                output.Report(source.Fault(i + 1, $"A ball that starts at row {row} finds no plain floor in the middle lane"));
            else if (FindLongWay(LevelWorld.Of(level), numbers[1..]) is { Seconds: > LongestWay } way)
                output.Report(source.Fault(i + 1,
                    $"From row {way.From} to {way.To} it takes {way.Seconds:0} s, which is too long to be played again"));
            else checkpoints.m_datas.Add(new ArchivingScriptableData
            {
                m_levelNumber = level,
                m_nodes =
                [
                    .. numbers.Skip(1).Select(row =>
                        new ArchivingScriptableData.Node { m_archivingPosition = new Vector3(Middle, ArchivingManager.LastRowOfMap(level) - row, 0) })
                ],
            });
        }
        output.Write("Base/ScriptableObject/ArchivingScriptable.json", JsonRecords.Write(checkpoints));
    }

    /// <summary>The longest way from one place where the ball goes on to the next, or to the end.</summary>
    static (int From, int To, float Seconds) FindLongWay(LevelWorld world, int[] checkpoints) =>
        checkpoints.Prepend(0)
            .Zip(checkpoints.Append(world.Rows), (from, to) => (from, to, Enumerable.Range(from, to - from).Sum(row => 1 / world.Speed(row))))
            .MaxBy(way => way.Item3);

    /// <summary>The first checkpoint around which the level's middle lane is not plain floor.</summary>
    static int? FindUnfit(SourceFile level, int[] checkpoints)
    {
        var rows = LevelReader.Read(level.Text, []).Rows;
        foreach (int checkpoint in checkpoints)
            for (int row = checkpoint - Before; row <= checkpoint + Behind; row++)
                if (row < 0 || row >= rows.Count || (TileVal)rows[row][2] is not (TileVal.Ground or TileVal.Pickup)) return checkpoint;
        return null;
    }
}
