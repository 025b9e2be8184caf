namespace Fivelane.Content;

/// <summary>Paints the few patterns that the sheets of all themes are dyed from.</summary>
public sealed class SheetsStep : IBuildStep
{
    public string[] Code =>
        ["content/Build/Look/Sheets/*.cs", "content/Build/Look/Sprite*.cs", "src/Game/Play/World/Scenery/WorldFace.cs",
        "src/Game/Play/World/Scenery/FloorLaying.cs", "src/Game/Play/Path/Design/ThemeSchedules.cs",
        "content/Build/Look/FaceCheck.cs", "content/Build/Models/Scenery/Landmarks.cs"];

    public IEnumerable<Job> Plan(Sources sources)
    {
        yield return Pattern("Mover", () => SheetPattern.Paint(static c => GroundPattern.Paint(c, null)));
        foreach (var (name, inlay) in GroundPattern.Inlays)
            yield return Pattern("General-" + name, () => SheetPattern.Paint(c => GroundPattern.Paint(c, inlay)));
        var (faces, themes) = (sources.File("content/look/faces.txt"), sources.File("content/look/themes.txt"));
        yield return new Job("faces", [faces, themes], output =>
        {
            foreach (var (world, fault) in FaceCheck.FindFaults(faces.Text, themes.Text))
                output.Report(faces.Fault(Array.FindIndex(faces.Lines, row => row.TrimStart().StartsWith($"{world} ")) + 1, $"World {world}: {fault}"));
            output.Write(WorldFace.Path + ".txt", faces.Bytes);
        });
        foreach (var face in WorldFace.Read(faces.Text, (line, fault) => throw faces.Fault(line, fault)).Values)
            yield return new Job("sheets " + face.Pattern, faces, output =>
            {
                output.Write($"Base/Look/General-{face.Pattern}.png", SheetPattern.Paint(c => FacePattern.Paint(c, face)));
                output.Write($"Base/Look/Enemy-{face.Pattern}.png",
                    SheetPattern.Paint(c => DangerPattern.Paint(c, face.Hide), SpriteSheetStep.Strength));
            });
        yield return Pattern("Fragile", () => SheetPattern.Paint(PanePattern.Paint));
        yield return Pattern("Enemy", () => SheetPattern.Paint(DangerPattern.Paint, SpriteSheetStep.Strength));
        yield return Pattern("BallQuad", () => SheetPattern.Paint(BallPattern.Paint, BallPattern.Disc));
        foreach (string name in LandPattern.Lands.Keys) yield return Pattern("Background-" + name, () => LandPattern.Paint(name));
    }

    static Job Pattern(string name, Func<byte[]> paint) => new("sheet " + name, [], output => output.Write($"Base/Look/{name}.png", paint()));
}
