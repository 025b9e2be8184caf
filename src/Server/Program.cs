/*
 * Starts the server and waits until it is shut down, or runs one command and ends if the arguments
 * hold words besides options. The exit code is 0 for success, 2 for arguments that make no sense
 * and 1 for trouble with files, the database or the like.
 */
using Fivelane.Server;
using Microsoft.Data.Sqlite;

string failed = "The server can't start";
try
{
    if (args is ["--help" or "-h" or "help"])
    {
        Console.WriteLine($"""
            Keeps the rankings of Fivelane and whatever else its players share. It needs no option; there are
            {CommandLine.Help()}

            In place of starting, also while a server runs,
            {Command.Help()}
            """);
        return 0;
    }
    var (words, options) = CommandLine.Read(args);
    if (words.Length > 0)
    {
        // The last catch puts this before its message, so it has to change before the command
        // runs.
        failed = "That isn't possible";
        Console.WriteLine(await Command.RunAsync(words, options));
        return 0;
    }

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
    Console.Error.WriteLine($"{failed}: {e.Message}");
    return 1;
}
