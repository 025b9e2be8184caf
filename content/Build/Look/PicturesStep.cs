namespace Fivelane.Content;

/// <summary>
/// Takes over the pictures of the worlds, which are taken in the game itself (see content/PictureTools), and what stands in for them where they
/// have to be downloaded first.
/// </summary>
public sealed class PicturesStep : IBuildStep
{
    const int OrdinaryWorld = 1, HalloweenWorld = 30;

    /// <summary>Worlds that progress opens. The player is told of them with their picture.</summary>
    static readonly int[] rewards = [10, 16, 20];

    public string[] Code => ["content/Build/Look/PicturesStep.cs", "content/Build/Look/Sheets/*.cs", "src/Game/Play/World/Themes/Theme*.cs"];

    public IEnumerable<Job> Plan(Sources sources)
    {
        foreach (var file in sources.Find("content/pictures/worlds/*.webp"))
            yield return new Job("picture of world " + file.Name, file, output => output.Write($"Base/Texture/Worlds/{file.Name}.webp", file.Bytes));

        (string, int)[] copies = [("Base/Texture/default_world", OrdinaryWorld), ("Base/Texture/halloween_world", HalloweenWorld),
            .. rewards.Select(static w => ("Pack/Texture/RewardLevelGuide/RewardGuide" + w, w))];
        foreach (var (path, world) in copies)
        {
            var file = sources.File($"content/pictures/worlds/{world}.webp");
            yield return new Job("picture " + path, file, output => output.Write(path + ".webp", file.Bytes));
        }

        var themes = sources.File("content/look/themes.txt");
        yield return new Job("first sheets", themes, output =>
        {
            var first = ThemeTable.Read(themes.Text, (line, fault) => output.Report(themes.Fault(line, fault)))[0];
            output.Write("Base/Texture/Fragile1.png", Sheet(WorldTextureKind.Fragile, SheetPattern.Paint(PanePattern.Paint), first));
            output.Write("Base/Texture/Background1.png", Sheet(WorldTextureKind.Background, LandPattern.Paint(first.Land), first));
        });
    }

    static byte[] Sheet(WorldTextureKind kind, byte[] pattern, WorldTheme theme) =>
        Pictures.EncodePng(new Texture(SheetPattern.Size, SheetPattern.Size, ThemeSheets.Dye(Texture.Decode(pattern)!, kind, theme)));
}
