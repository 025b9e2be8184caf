using Fivelane.Engine;

namespace Fivelane.Levels;

/// <summary>
/// The real game inside these tools. It plays a level as it is now, not as it was last packed, without a player's data and faster
/// than time; everything else comes from the package of the last build.
/// </summary>
sealed class Stage : IAssetProvider
{
    const double Frame = 1 / 60d;

    static Stage? open;

    readonly Photographer? photographer;
    (int World, string Text) level;

    Stage((int World, string Text) level)
    {
        this.level = level;
        Time.Source = new ManualTime();
        App.StorageRoot = Directory.CreateTempSubdirectory("levels").FullName;
        Assets.Package = new Package(LevelFolders.Package);
        Assets.AddProvider(this);
        photographer = Photographer.Create();
        GameProgram.Start(new GameOptions { World = level.World });
    }

    /// <summary>Lets the pilot play a level from its start to its end, and photographs the given rows where there is a display.</summary>
    public static GameReport Play(LevelText text, LevelWorld world, params ReadOnlySpan<int> rows)
    {
        var level = (world.Number, text.Write());
        if (open is null) open = new Stage(level);
        open.level = level;
        open.photographer.OrNull()?.Await(world.Number, rows);
        var ball = GamePilot.Play(world.Number, Wishes.Everything, static () => FrameLoop.Step(Frame)).Ball;
        return new GameReport(ball.Death, (int)ball.Y, GameManager.PlayTime, GameManager.GemsThisGame, GameManager.CrownsThisGame);
    }

    public EngineObject? Load(string path, Type type)
    {
        const string Folder = "Buckets/";
        if (type != typeof(DataAsset) || !path.StartsWith(Folder)) return null;
        string name = path[Folder.Length..];
        string text = name == $"Level{level.World}"
            ? CryptoUtil.StringEncryptByDES(level.Text, CryptoUtil.SecureKey, CryptoUtil.SecureIV)
            : File.ReadAllText(Path.Combine(LevelFolders.Worlds, name + ".txt"));
        return new DataAsset(name, System.Text.Encoding.UTF8.GetBytes(text));
    }
}

/// <summary>How a run in the real game ended.</summary>
readonly record struct GameReport(string? Death, int Row, float Seconds, int Gems, int Crowns)
{
    public override string ToString() => $"{(Death is null ? "finished" : $"{Death} at row {Row}")} after {Seconds:0} s with {Gems} gems and {Crowns} crowns";
}
