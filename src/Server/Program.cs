using Fivelane.Server;
using Microsoft.Data.Sqlite;

try
{
    if (args is ["--help" or "-h" or "help"])
    {
        Console.WriteLine($"""
            Keeps the rankings of Fivelane and whatever else its players share. It needs no option; there are
            {CommandLine.Help()}

            In place of starting, "{GiftCommand.Usage}" makes a gift code, and "gift" tells which there are.
            """);
        return 0;
    }
    var (words, options) = CommandLine.Read(args);
    if (words is ["gift", .. var gift])
    {
        using var data = await GameServer.OpenAsync(options);
        Console.WriteLine(await GiftCommand.RunAsync(gift, data));
        return 0;
    }
    if (words.Length > 0) throw new ArgumentException($"\"{words[0]}\" is no command.");

    await using var server = await GameServer.StartAsync(options);
    Console.WriteLine($"""
        Fivelane's server listens at {server.Address} and keeps its players in {Path.GetFullPath(options.DataFile)}. Ctrl+C ends it.
        """);
    await server.WaitForShutdownAsync();
    return 0;
}
catch (ArgumentException e)
{
    Console.Error.WriteLine($"{e.Message} \"--help\" tells what there is.");
    return 2;
}
catch (Exception e) when (e is IOException or UnauthorizedAccessException or SqliteException or FormatException or InvalidOperationException)
{
    Console.Error.WriteLine($"The server can't start: {e.Message}");
    return 1;
}
