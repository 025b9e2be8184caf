namespace Fivelane.Game;

/// <summary>What the command line may ask for.</summary>
public sealed record GameOptions
{
    /// <summary>World to start in, 1 to 53.</summary>
    public int World { get; init; } = 1;

    /// <summary>Shows a short path without any game, to see whether the machine draws as it should.</summary>
    public bool TestPath { get; init; }
}

/// <summary>Makes the game's scenes known and starts the first one. Window and tests come in here.</summary>
public static class GameProgram
{
    public static void Start(GameOptions options)
    {
        Assets.AddProvider(Singleton<WorldTracks>.Instance);
        Assets.AddProvider(Singleton<GameSounds>.Instance);
        StartScenes.Register();
        Scene.Load(StartScenes.Splash);
    }
}
