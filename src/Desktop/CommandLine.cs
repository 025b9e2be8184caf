using System.Globalization;

namespace Fivelane.Desktop;

/// <summary>What may stand behind the program's name.</summary>
static class CommandLine
{
    public const string Usage = """
        fivelane [--world N] [--page N] [--open SCREEN] [--size WxH] [--data FOLDER] [--server ADDRESS] [--log] [--debug]
                 [--insets L,T,R,B] [--test-path]
          --world N     start in world N instead of the menu
          --page N      open the menu at world N
          --open SCREEN open a screen by its id over the menu or the start of the run, such as SettingsViewModule
          --size WxH    open a window of that size, such as 1600x900, instead of the one that was there last
          --data FOLDER keep the player's data there
          --server ADDRESS
                        compare the player with others there, such as http://127.0.0.1:5380, and download worlds from there
          --package FOLDER
                        play what lies there instead of what came with the program
          --remind      show what the player is to be reminded of, if anything is due, and end; the system calls this
          --log         say what the game finds odd while it runs
          --debug       show the frame rate, and on the home page the way to the settings for testers
          --insets L,T,R,B
                        pixels at the left, top, right and bottom that this screen doesn't show well
          --test-path   only show a short path, to see whether this machine draws as it should
        """;

    /// <summary>Null, after saying why, when the line can't be read.</summary>
    public static GameOptions? Read(string[] args)
    {
        int i = 0;
        var options = new GameOptions();
        for (; i < args.Length; i++)
            switch (args[i])
            {
                case "--world" when IsWorld(out int world):
                    options = options with { World = world };
                    i++;
                    break;
                case "--page" when IsWorld(out int page):
                    options = options with { Page = page };
                    i++;
                    break;
                case "--remind":
                    options = options with { Reminds = true };
                    break;
                case "--open" when i + 1 < args.Length:
                    options = options with { Screen = args[++i] };
                    break;
                case "--size" when i + 1 < args.Length && SizeIn(args[i + 1]) is { } size:
                    options = options with { Size = size };
                    i++;
                    break;
                case "--data" when i + 1 < args.Length:
                    App.StorageRoot = Path.GetFullPath(args[++i]);
                    break;
                case "--server" when i + 1 < args.Length && Uri.TryCreate(args[i + 1], UriKind.Absolute, out var server)
                    && server.Scheme.StartsWith("http"):
                    options = options with { Server = args[++i].TrimEnd('/') };
                    break;
                case "--package" when i + 1 < args.Length && Directory.Exists(args[i + 1]):
                    Assets.Package = new Package(Path.GetFullPath(args[++i]));
                    break;
                case "--log":
                    options = options with { Log = true };
                    break;
                case "--debug":
                    options = options with { Debug = true };
                    break;
                case "--insets" when i + 1 < args.Length && Insets.Parse(args[i + 1]) is { } insets:
                    options = options with { Insets = insets };
                    i++;
                    break;
                case "--test-path":
                    options = options with { TestPath = true };
                    break;
                default:
                    Notice.Complain($"\"{args[i]}\" can't be understood.\n{Usage}");
                    return null;
            }
        return options;

        bool IsWorld(out int world)
        {
            world = 0;
            return i + 1 < args.Length && IsNumber(args[i + 1], out world) && world is >= 1 and <= WorldNumbers.Last;
        }
    }

    static (int Width, int Height)? SizeIn(string text) =>
        text.Split('x') is [var width, var height] && IsNumber(width, out int across) && IsNumber(height, out int up) ? (across, up) : null;

    static bool IsNumber(string text, out int number) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out number);
}
