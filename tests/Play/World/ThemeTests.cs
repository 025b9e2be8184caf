namespace Fivelane.Tests;

public class ThemeTests
{
    static readonly WorldTheme[] themes = ThemeTable.Read(Assets.Load<DataAsset>(ThemeTable.Path)!.Text,
        (line, fault) => throw new FormatException($"{line}: {fault}"));

    static ColorTheme Palette(int index) => themes[index].Palette;

    [Fact]
    public void A_palette_works_out_the_colours_between_its_own()
    {
        var lagoon = Palette(0);
        Color[] energy =
        [
            new(1, 1, 1, 0),
            new(0.6765f, 1, 1),
            new(0.3529f, 1, 1, 0.6666f),
            new(0.2843f, 0.8922f, 1, 0.3333f),
            new(0.2157f, 0.7843f, 1, 0),
        ];
        Assert.All(energy.Zip(lagoon.EnergyColors), pair => Near(pair.First, pair.Second));
        Near(new(0.9671f, 0.8202f, 0.8065f), lagoon.InGameHudColor);
        Assert.Same(lagoon.EnergyColors, lagoon.EnergyParticleColors);
        Assert.Equal(Color.Bytes(255, 192, 255, 128), Palette(1).PickupParticleColors[1]);

        static void Near(Color expected, Color actual) =>
            Assert.True(Vector4.Distance(expected.ToVector4(), actual.ToVector4()) < 0.0002f, $"{actual} is not {expected}");
    }

    [Fact]
    public void Themes_of_a_kind_share_what_makes_them_one()
    {
        Assert.All([(4, 20), (5, 10), (12, 13), (18, 19)], pair => Assert.Equivalent(Palette(pair.Item1), Palette(pair.Item2)));
        Assert.All([3, 17, .. Enumerable.Range(28, 47)], i =>
            Assert.Equal((Color.Bytes(105, 181, 255), Color.Bytes(85, 50, 198)), (Palette(i).PrimaryColor.color, Palette(i).EnergyLowColor.color)));
        Assert.Equal(57, themes[..75].Count(t => t.Palette.GuiRevealColor.color == Color.White));
        Assert.Equal((0.65f, 2, 45), (Palette(1).GuiOverlayAlpha, Palette(28).Gloss, Palette(28).FogEndDistance));
    }

    [Fact]
    public void A_row_that_can_not_be_read_repeats_the_one_before()
    {
        string[] rows = [.. Assets.Load<DataAsset>(ThemeTable.Path)!.Text.Split('\n').Where(r => r.Length > 0 && r[0] != '#').Take(3)];
        rows[1] = rows[1].Replace("410078", "violet");
        var faults = new List<int>();
        var read = ThemeTable.Read(string.Join('\n', rows), (line, _) => faults.Add(line));
        Assert.Equal((2, 3), (Assert.Single(faults), read.Length));
        Assert.Same(read[0], read[1]);
    }
}
