namespace Fivelane.Game;

/// <summary>Shows a flag by its code on the picture below; as long as the picture isn't there, the code in letters.</summary>
public sealed class Flag : Component
{
    const string NonePicture = "Leaderboard/default";

    /// <summary>Rows come and go; a flag's picture is made once.</summary>
    static readonly Dictionary<string, Texture> pictures = [];

    public string Code { get; private set; } = "";

    public void Show(string code)
    {
        Code = code.Length == 0 ? PlayerName.NoFlag : code;
        var picture = Object.GetComponentBelow<TextureWidget>(includeInactive: true)!;
        var letters = Object.GetComponentBelow<Label>(includeInactive: true)!;
        picture.Texture = Code == PlayerName.NoFlag ? ResourceLoader.Load<Texture>(NonePicture) : PictureOf(Code);
        picture.Object.SetActive(picture.Texture is not null);
        if (picture.Texture is { } shape) picture.Width = picture.Height * shape.Width / shape.Height;
        letters.Object.SetActive(picture.Texture is null);
        letters.Write(Code);
    }

    /// <summary>Null until the flags were fetched.</summary>
    public static Texture? PictureOf(string code)
    {
        if (pictures.TryGetValue(code, out var known)) return known;
        string file = Path.Combine(LeaderboardNetwork.FlagFolder, Path.GetFileName(code) + ".png");
        return File.Exists(file) && Texture.Decode(File.ReadAllBytes(file), code) is { } picture ? pictures[code] = picture : null;
    }
}
