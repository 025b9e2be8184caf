namespace Fivelane.Game;

/// <summary>What the command line may ask for.</summary>
public sealed record GameOptions
{
    /// <summary>World to play at once; the menu opens without one.</summary>
    public int? World { get; init; }

    /// <summary>World whose page the menu opens with, as a clicked reminder wants it.</summary>
    public int? Page { get; init; }

    /// <summary>Only shows what the player is to be reminded of.</summary>
    public bool Reminds { get; init; }

    /// <summary>A screen to open over the menu, or over the start of the world asked for, for whoever works on it.</summary>
    public string? Screen { get; init; }

    /// <summary>Address of the server that keeps the rankings and offers worlds to download; there are no rankings without one.</summary>
    public string Server { get; init; } = "";

    /// <summary>What the window is to show; otherwise it opens as it was left.</summary>
    public (int Width, int Height)? Size { get; init; }

    /// <summary>Writes the game's own diagnostic lines.</summary>
    public bool Log { get; init; }

    /// <summary>Shows the frame rate, and on the home page the way to the settings for testers.</summary>
    public bool Debug { get; init; }

    /// <summary>Pixels at the edges that the screen doesn't show well.</summary>
    public Insets Insets { get; init; }

    /// <summary>Shows a short path without any game, to see whether the machine draws as it should.</summary>
    public bool TestPath { get; init; }
}

/// <summary>Makes the game's scenes known and starts the first one. Window and tests come in here.</summary>
public static class GameProgram
{
    /// <summary>Where a server keeps what it can change about games.</summary>
    const string SettingsPath = "/Qel/Drift/";

    public static GameOptions Options { get; private set; } = new();

    public static void Start(GameOptions options)
    {
        Options = options;
        Log.Enabled = options.Log;
        Connections.Make();
        UserServerClient.ServerAddress = ServerUrls.Redeem = options.Server;
        if (options.Server.Length > 0) ServerUrls.Publisher = $"{options.Server}/{ServerUrls.DataPath}";
        if (options.Server.Length > 0) UseSettingsIn(options.Server + SettingsPath);
        ReminderJump.ClickedLevel = options.Page ?? -1;
        if (options.Server.Length > 0) EEAChecker.ServerURL = options.Server + "/getconfig/pubvendors";
        GameManager.AskedScreen = options.World is null ? null : options.Screen;
        Assets.AddProvider(Singleton<WorldTracks>.Instance);
        AssetFormat.All.Add(WorldTracks.Downloaded);
        Assets.AddProvider(Singleton<GameSounds>.Instance);
        UiSounds.ClipOf = static name => UserSettings.IsSoundOn ? Singleton<GameSounds>.Instance.OfScreen(name) : null;
        StartScenes.Register();
        if (options.World is { } world) GameManager.SetWorldNum(world, fadeIn: false);
        Scene.Load(StartScenes.Splash);
    }

    static void UseSettingsIn(string folder)
    {
        ServerUrls.SettingsFile = folder + "qx3config.xml";
        ServerUrls.HomePage = folder + "homepage.json";
        ServerUrls.Films = folder + "films.json";
        ServerConfigs.ServerDirectory = folder;
        DataController.ListAddress = folder + "qxdata.json";
    }
}
