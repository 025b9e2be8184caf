using Fivelane.Levels;

namespace Fivelane.Content;

/// <summary>Checks the level texts and packs them as the game reads them: the way is enciphered, the end is plain.</summary>
public sealed class LevelsStep : IBuildStep
{
    const string Folder = "content/levels/worlds/";

    public string[] Code =>
        ["content/Build/Levels/*.cs", "content/LevelTools/**/*.cs", "content/LevelTools/Rules/*.txt", "content/props/props.txt",
        "content/pools/plans.txt", "src/Game/Play/Path/**/*.cs"];

    public IEnumerable<Job> Plan(Sources sources)
    {
        for (int world = 1; world <= WorldNumbers.Last; world++)
            foreach (string kind in (string[])["Level", "End"]) _ = sources.File($"{Folder}{kind}{world}.txt"); // none may be missing
        foreach (var source in sources.Find(Folder + "*.txt"))
            yield return new Job($"level {source.Name}", source, output => Pack(source, output));
    }

    static void Pack(SourceFile source, Output output)
    {
        bool isEnd = source.Name.StartsWith("End");
        if (!int.TryParse(source.Name[(isEnd ? 3 : 5)..], out int number)
            || number is < 1 or > WorldNumbers.Last
            || !isEnd && !source.Name.StartsWith("Level"))
            throw source.Fault(1, $"A level is called Level or End and the number of its world, 1 to {WorldNumbers.Last}");

        string text = System.Text.Encoding.UTF8.GetString(source.Bytes); // with its byte-order mark, if it has one
        var faults = new List<LevelFault>();
        var level = LevelReader.Read(text, faults);
        if (faults.Count == 0)
        {
            if (isEnd) LevelChecks.CheckEnd(level, faults);
            else LevelChecks.Check(level, LevelWorld.Of(number), faults);
        }
        foreach (var (line, message) in faults) output.Report(source.Fault(line, message));
        output.Write($"Buckets/{source.Name}.txt", isEnd ? text : CryptoUtil.StringEncryptByDES(text, CryptoUtil.SecureKey, CryptoUtil.SecureIV));
    }
}
