namespace Fivelane.Tests;

public class ThemeColorTests
{
    static readonly Color pale = new(0.9f, 0.5f, 0.1f, 0.5f);

    public static TheoryData<string, Color, Color> Shades => new()
    {
        { "darker", ThemeColor.Darken(new(1, 1, 1, 0.5f), 0.25f), new(0.75f, 0.75f, 0.75f) },
        { "black", ThemeColor.Darken(pale, 1), Color.Black },
        { "less than darker", ThemeColor.Darken(pale, -0.5f), ThemeColor.Lighten(pale, 0.5f) },
        { "lighter than white", ThemeColor.Lighten(pale, 2), Color.White },
        { "unchanged", ThemeColor.Lighten(pale, 0), pale },
        { "more colour", ThemeColor.Saturate(pale, 1, clamp: false), new(1.3f, 0.5f, -0.3f) },
        { "as much colour as there is", new ThemeColor(pale).Saturate(), new(1, 0.5f, 0) },
        { "grey has no colour", ThemeColor.Saturate(new(0.4f, 0.4f, 0.4f, 0.2f)), new(0.4f, 0.4f, 0.4f) },
        { "grey", ThemeColor.Desaturate(pale), ThemeColor.Greyscale(pale) },
        { "opaque", ThemeColor.Desaturate(pale, 0), pale.WithAlpha(1) },
        { "beyond white", new ThemeColor(300, 0, 0), new(300 / 255f, 0, 0) },
        { "between", new ThemeColor(ThemeColor.Black, Color.White), new(0.5f, 0.5f, 0.5f) },
        { "paler", new ThemeColor(255, 0, 0, 0.5f).WithAlphaScaled(0.5f), new(1, 0, 0, 0.25f) },
    };

    [Theory]
    [MemberData(nameof(Shades))]
    public void Shades_are_as_expected(string what, Color shade, Color expected) =>
        Assert.True(Vector4.Distance(shade.ToVector4(), expected.ToVector4()) < 1e-5f, $"{what}: {shade} is not {expected}");

    [Fact]
    public void Forms_with_self_keep_the_shade_and_ties_go_to_the_first()
    {
        var colour = new ThemeColor(255, 0, 0);
        Assert.Equal((colour.DarkenNew(0.5f).color, Color.Bytes(255, 0, 0)), (new Color(0.5f, 0, 0), colour.color));
        colour.DarkenSelf(0.5f);
        Assert.Equal(new Color(0.5f, 0, 0), colour.color);
        Assert.Same(ThemeColor.Red, ThemeColor.Brighter(ThemeColor.Red, ThemeColor.Blue));
        Assert.Same(ThemeColor.Cyan, ThemeColor.Brighter(ThemeColor.Red, ThemeColor.Cyan));
        Assert.Equal(("255.0, 255.0, 255.0", "0.0, 0.0, 0.0, 0.0"), (ThemeColor.White.ToString(), ThemeColor.Clear.ToString()));
    }
}
