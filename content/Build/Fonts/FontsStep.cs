namespace Fivelane.Content;

/// <summary>Takes the faces of Open Sans that the screens use out of their package.</summary>
public sealed class FontsStep : IBuildStep
{
    static readonly string[] weights = ["SemiBold", "Bold", "ExtraBold"];

    public string[] Code => ["content/Build/Fonts/*.cs"];

    public IEnumerable<Job> Plan(Sources sources)
    {
        // Long words are set in the narrower width.
        foreach (string width in (string[])["OpenSans", "OpenSans_SemiCondensed"])
            foreach (string weight in weights)
            {
                var face = sources.File($"@fonts/{width}-{weight}.ttf");
                yield return new Job("font " + face.Name, face, output => output.Write($"Fonts/{face.Name}.ttf", face.Bytes));
            }
    }
}
