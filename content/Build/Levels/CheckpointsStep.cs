using System.Globalization;
using System.Numerics;

namespace Fivelane.Content;

/// <summary>Turns the rows of the checkpoints into places on the levels' maps.</summary>
public sealed class CheckpointsStep : IBuildStep
{
    /// <summary>The middle lane, as maps count columns.</summary>
    const float Middle = 3;

    public string[] Code => ["content/Build/Levels/CheckpointsStep.cs", "src/Game/Data/Records/ArchivingScriptable.cs", "src/Game/Run/Checkpoints/ArchivingManager.cs"];

    public IEnumerable<Job> Plan(Sources sources)
    {
        foreach (var source in sources.Find("content/levels/checkpoints.txt"))
            yield return new Job("checkpoints", source, output => Pack(source, output));
    }

    static void Pack(SourceFile source, Output output)
    {
        var checkpoints = new ArchivingScriptable();
        for (int i = 0; i < source.Lines.Length; i++)
        {
            string line = source.Lines[i];
            if (line == "" || line[0] == '#') continue;
            int[] numbers = [.. line.Split([':', ' '], StringSplitOptions.RemoveEmptyEntries).Select(n => int.TryParse(n, CultureInfo.InvariantCulture, out int v) ? v : -1)];
            int level = numbers[0];
            if (!line.Contains(':') || numbers.Contains(-1)) output.Report(source.Fault(i + 1, "A line is a world, a colon and the rows of its checkpoints"));
            else if (checkpoints.m_datas.Exists(d => d.m_levelNumber == level)) output.Report(source.Fault(i + 1, $"World {level} comes twice"));
            else if (!numbers.Skip(1).SequenceEqual(numbers.Skip(1).Order().Distinct())) output.Report(source.Fault(i + 1, "The ball must reach each checkpoint after the one before it"));
            else checkpoints.m_datas.Add(new ArchivingScriptableData
            {
                m_levelNumber = level,
                m_nodes = [.. numbers.Skip(1).Select(row => new ArchivingScriptableData.Node { m_archivingPosition = new Vector3(Middle, ArchivingManager.LastRowOfMap(level) - row, 0) })],
            });
        }
        output.Write("Base/ScriptableObject/ArchivingScriptable.json", JsonRecords.Write(checkpoints));
    }
}
