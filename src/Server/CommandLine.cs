using System.ComponentModel;
using System.Reflection;

namespace Fivelane.Server;

/// <summary>What the server was started with: words first, such as a command, and options by their names.</summary>
sealed record CommandLine(string[] Words, ServerOptions Options)
{
    static readonly PropertyInfo[] options = [.. typeof(ServerOptions).GetProperties().Where(static p => p.CanWrite)];

    /// <exception cref="ArgumentException">says what nobody understands</exception>
    public static CommandLine Read(string[] args)
    {
        var words = new List<string>();
        var values = new Dictionary<string, string?>();
        for (int i = 0; i < args.Length; i++)
        {
            if (!args[i].StartsWith("--", StringComparison.Ordinal))
            {
                words.Add(args[i]);
                continue;
            }
            string[] parts = args[i][2..].Split('=', 2);
            if (!options.Any(o => o.Name.Equals(parts[0], StringComparison.OrdinalIgnoreCase)))
                throw new ArgumentException($"There is no option --{parts[0]}.");
            values[parts[0]] = parts.Length == 2 ? parts[1] : ++i < args.Length ? args[i]
                : throw new ArgumentException($"--{parts[0]} needs a value.");
        }
        try { return new([.. words], new ConfigurationBuilder().AddInMemoryCollection(values).Build().Get<ServerOptions>() ?? new ServerOptions()); }
        catch (InvalidOperationException e) { throw new ArgumentException(e.Message); }
    }

    public static string Help()
    {
        var standard = new ServerOptions();
        return string.Join('\n', options.Select(o =>
            $"  --{o.Name.ToLowerInvariant(),-22} {o.GetCustomAttribute<DescriptionAttribute>()?.Description} "
                + (o.GetValue(standard) is { } value and not "" ? $"({value})" : "")));
    }
}
