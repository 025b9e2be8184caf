namespace Fivelane.Content;

/// <summary>Paints the few patterns that the sheets of all themes are dyed from.</summary>
public sealed class SheetsStep : IBuildStep
{
    public string[] Code => ["content/Build/Look/Sheets/*.cs", "content/Build/Look/Sprite*.cs"];

    public IEnumerable<Job> Plan(Sources sources)
    {
        yield return Pattern("Mover", () => SheetPattern.Paint(static c => GroundPattern.Paint(c, null)));
        foreach (var (name, inlay) in GroundPattern.Inlays) yield return Pattern("General-" + name, () => SheetPattern.Paint(c => GroundPattern.Paint(c, inlay)));
        yield return Pattern("Fragile", () => SheetPattern.Paint(PanePattern.Paint));
        yield return Pattern("Enemy", () => SheetPattern.Paint(DangerPattern.Paint, SpriteSheetStep.Strength));
        yield return Pattern("BallQuad", () => SheetPattern.Paint(BallPattern.Paint, BallPattern.Disc));
        foreach (string name in LandPattern.Lands.Keys) yield return Pattern("Background-" + name, () => LandPattern.Paint(name));
    }

    static Job Pattern(string name, Func<byte[]> paint) => new("sheet " + name, [], output => output.Write($"Base/Look/{name}.png", paint()));
}
