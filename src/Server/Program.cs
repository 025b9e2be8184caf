using Fivelane.Server;

// Every option can be given by its name, such as --address http://0.0.0.0:5380 --datafile /var/lib/fivelane.db
var options = new ConfigurationBuilder().AddCommandLine(args).Build().Get<ServerOptions>() ?? new ServerOptions();

await using var server = await GameServer.StartAsync(options);
Console.WriteLine($"Rankings at {server.Address}, kept in {Path.GetFullPath(options.DataFile)}.");
await server.WaitForShutdownAsync();
