namespace Fivelane.Game;

/// <summary>A banner for other games of the maker: each picture of a list that the server keeps is shown for ten seconds.</summary>
public sealed class DataController : Component
{
    /// <summary>One promoted game; the fields bear the names that the list gives them.</summary>
    public sealed class RoundData
    {
        public string Name = "", URLPlaystore = "", URLImage = "", URLImage2 = "";
    }

    public sealed class GameData
    {
        public RoundData[] allRoundData = [];
    }

    const double Seconds = 10;

    /// <summary>Shows the pictures; what lies below it shows with the first of them.</summary>
    public TextureWidget? gameSprite;

    /// <summary>The banner stands on the home screen, which has pictures of its own.</summary>
    public bool isHome;

    RoundData[] games = [];
    Texture?[] pictures = [];
    int gameIndex;
    bool loaded;

    public static bool AreWanted { get; set; }

    /// <summary>Address of the list; without one there is no banner.</summary>
    public static string ListAddress { get; set; } = "";

    /// <summary>Opens the page of the game that is shown.</summary>
    public void ClickedAd()
    {
        if (loaded && gameIndex < games.Length) Browser.Open(games[gameIndex].URLPlaystore);
    }

    protected override void OnEnable()
    {
        gameIndex = 0;
        gameSprite ??= GetComponent<TextureWidget>()!;
        GetComponent<Button>()?.SetClick(ClickedAd);
        if (loaded) StartTask(Rotate());
        else if (AreWanted && ListAddress.Length > 0) StartTask(DownloadList());
    }

    IEnumerator<Wait> DownloadList()
    {
        var list = WebRequest.Get(ListAddress);
        yield return Wait.Until(() => list.IsDone);
        games = list.Error is null ? Read(list.Text) : [];
        if (games.Length == 0)
        {
            Object.SetActive(false);
            yield break;
        }
        pictures = new Texture?[games.Length];
        for (int i = 0; i < games.Length; i++)
        {
            var picture = WebRequest.Get(isHome ? games[i].URLImage : games[i].URLImage2);
            yield return Wait.Until(() => picture.IsDone);
            if (picture.Error is null) pictures[i] = picture.ToTexture();
        }
        loaded = true;
        foreach (var part in gameSprite!.Transform.Children) part.Object.SetActive(true);
        StartTask(Rotate());
    }

    IEnumerator<Wait> Rotate()
    {
        for (; ; gameIndex = (gameIndex + 1) % games.Length)
        {
            gameSprite!.Texture = pictures[gameIndex];
            yield return Wait.Seconds(Seconds);
        }
    }

    static RoundData[] Read(string text)
    {
        try { return JsonRecords.Read<GameData>(text).allRoundData; }
        catch (FormatException e)
        {
            Log.Warning($"The list of other games can't be read: {e.Message}");
            return [];
        }
    }
}
