using System.Globalization;
using Fivelane.Levels;

namespace Fivelane.Content;

/// <summary>Turns the rows of things to collect into places on the levels' maps.</summary>
public sealed class CollectablesStep : IBuildStep
{
    const int Fewest = 10, Middle = 2, LastRowOfMap = 1198;

    public string[] Code =>
        ["content/Build/Levels/CollectablesStep.cs", "content/LevelTools/Text/*.cs", "src/Game/Data/Records/CollectDataTable.cs",
        "src/Game/Data/Collection/CollectionLayout.cs"];

    public IEnumerable<Job> Plan(Sources sources)
    {
        foreach (var source in sources.Find("content/levels/collectables.txt"))
        {
            SourceFile[] levels = [.. sources.Find("content/levels/worlds/Level*.txt")];
            yield return new Job("collectables", [source, .. levels], output => Pack(source, levels, output));
        }
    }

    static void Pack(SourceFile source, SourceFile[] levels, Output output)
    {
        var table = new CollectDataTable();
        for (int i = 0; i < source.Lines.Length; i++)
        {
            string line = source.Lines[i];
            if (line == "" || line[0] == '#') continue;
            if (line.Split(' ') is ["places", var name])
            {
                table.m_Number = name;
                continue;
            }
            int[] numbers =
            [
                .. line.Split([':', ' '], StringSplitOptions.RemoveEmptyEntries)
                    .Select(n => int.TryParse(n, CultureInfo.InvariantCulture, out int v) ? v : -1)
            ];
            if (numbers.Length <= Fewest || numbers.Contains(-1) || levels.FirstOrDefault(l => l.Name == $"Level{numbers[0]}") is not { } level)
            {
                output.Report(source.Fault(i + 1, $"A line is a world, a colon and at least {Fewest} rows"));
                continue;
            }
            var rows = LevelReader.Read(level.Text, []).Rows;
            var places = new List<LevelData.Node>();
            foreach (int row in numbers[1..])
                if (row < rows.Count && Enumerable.Range(0, 5).OrderBy(l => Math.Abs(l - Middle))
                    .Where(l => (TileVal)rows[row][l] == TileVal.Ground).Cast<int?>().FirstOrDefault() is { } lane)
                    places.Add(new LevelData.Node { m_CollectPosition = new Vector3(lane + 1, LastRowOfMap - row, 0) });
                else output.Report(source.Fault(i + 1, $"Row {row} of world {numbers[0]} has no plain floor"));
            table.m_datas.Add(new LevelData { m_levelNumber = numbers[0], m_nodes = places });
        }
        output.Write("Base/ScriptableObject/CollectScriptable.json", JsonRecords.Write(table));
    }
}
