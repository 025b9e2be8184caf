using Fivelane.Engine;

namespace Fivelane.Levels;

/// <summary>
/// The real game inside these tools. It plays the levels as their texts are now, not as they were last packed, without a player's
/// data and faster than time; everything else comes from the package of the last build.
/// </summary>
sealed class Stage : IAssetProvider
{
    const double Frame = 1 / 60d;

    static Stage? open;

    readonly Photographer? photographer;

    Stage(int world)
    {
        _ = TileRules.All.Count(); // found out with the game's own board, so before it is in use
        Time.Source = new ManualTime();
        App.StorageRoot = Directory.CreateTempSubdirectory("levels").FullName;
        Assets.Package = new Package(LevelFolders.Package);
        Assets.AddProvider(this);
        photographer = Photographer.Create();
        GameProgram.Start(new GameOptions { World = world });
    }

    /// <summary>Lets the pilot play a world from its start to its end, and photographs the given rows where there is a display.</summary>
    public static GameReport Play(LevelWorld world, Wishes wishes, params ReadOnlySpan<int> rows)
    {
        if (open is null) open = new Stage(world.Number);
        else GameManager.EndGame(world.Number);
        open.photographer.OrNull()?.Await(world.Number, rows);
        do FrameLoop.Step(Frame); while (GameManager.theBall == null || GameManager.GameStarted || !GameInput.m_isListen);

        var ball = new GameBall(static () => FrameLoop.Step(Frame));
        ball.Start();
        new Pilot(ball, world.Rows, world, Hand.Steady, wishes).Play(world.Rows - 1);
        while (ball.Death is null && !FinishManager.GoalReached) ball.Step(GameManager.PathCentre);
        return new GameReport(world.Number, ball.Death, (int)ball.Y, GameManager.PlayTime, GameManager.GemsThisGame, GameManager.CrownsThisGame);
    }

    public EngineObject? Load(string path, Type type)
    {
        const string Folder = "Buckets/";
        if (type != typeof(DataAsset) || !path.StartsWith(Folder)) return null;
        string name = path[Folder.Length..], text = File.ReadAllText(Path.Combine(LevelFolders.Worlds, name + ".txt"));
        if (name.StartsWith("Level")) text = CryptoUtil.StringEncryptByDES(text, CryptoUtil.SecureKey, CryptoUtil.SecureIV);
        return new DataAsset(name, System.Text.Encoding.UTF8.GetBytes(text));
    }
}

/// <summary>How a run in the real game ended.</summary>
readonly record struct GameReport(int World, string? Death, int Row, float Seconds, int Gems, int Crowns)
{
    public override string ToString() => $"in the game: {(Death is null ? "finished" : $"{Death} at row {Row}")} after {Seconds:0} s with {Gems} gems and {Crowns} crowns";
}
