namespace Fivelane.Server;

/// <summary>What the program does in place of starting a server, also while one runs.</summary>
/// <param name="Usage">how it is called</param>
/// <param name="Answer">does it, and says what to tell whoever called</param>
/// <param name="IsForNewFiles">of use before a server has kept anybody</param>
sealed record Command(string Usage, string Does, Func<string[], Database, Task<string>> Answer, bool IsForNewFiles = false)
{
    static readonly Dictionary<string, Command> all = new()
    {
        ["gift"] = new(GiftCommand.Usage, "makes a gift code; without one it tells which there are", GiftCommand.RunAsync, IsForNewFiles: true),
        ["hide"] = new("hide PLAYER", "takes a player out of the rankings, by his name there", RankingCommands.HideAsync),
        ["show"] = new("show PLAYER", "brings him back; without a name it tells who is out", RankingCommands.ShowAsync),
        ["backup"] = new("backup FILE", "copies all players into a new file", BackupCommand.RunAsync),
    };

    public static string Help() => string.Join('\n', all.Values.Select(static c => $"  {c.Usage,-24} {c.Does}"));

    /// <exception cref="ArgumentException">says what is wrong with the words</exception>
    public static async Task<string> RunAsync(string[] words, ServerOptions options)
    {
        if (!all.TryGetValue(words[0], out var command)) throw new ArgumentException($"\"{words[0]}\" is no command.");
        string file = Path.GetFullPath(options.DataFile);
        if (!command.IsForNewFiles && !File.Exists(file)) throw new ArgumentException($"There is no {file}. --datafile names another one.");
        using var data = await GameServer.OpenAsync(options);
        string answer = await command.Answer(words[1..], data);
        return $"{answer}\nThe players' file is {file}."
            + (await data.ReadAsync(static d => d.IsServed) ? "" : " No server has used it yet. If yours has another one, name that by --datafile.");
    }
}
