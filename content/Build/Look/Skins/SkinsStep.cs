namespace Fivelane.Content;

/// <summary>Paints the roles of the ball, and gives each skin a material of its name.</summary>
public sealed class SkinsStep : IBuildStep
{
    const string RoleShader = "Driftmoor/Role/Other_Role";

    /// <summary>Skins that the game puts on a role by itself, as the world asks for; they have other paths.</summary>
    static readonly Dictionary<string, Func<Vector3, Color>> worldSkins = new()
    {
        ["Base/Role/jueseqiu_yinxiang"] = static d => ThingSkins.Speaker(d, 0x35c79a, 0xc4ff3d, 0xffffff),
        ["Base/Role/jueseqiu_yinxiang1"] = static d => ThingSkins.Speaker(d, 0x6a6bff, 0xff5be6, 0xfff27a),
        ["Base/Role/jueseqiu_yinxiang2"] = static d => ThingSkins.Speaker(d, 0x9a68f5, 0xff74ac, 0xffd65c),
        ["Base/Role/shengjiachong01"] = static d => ThingSkins.Planet(d, 0xa5fff0, 0x37dcc8, 0x109fa8),
        ["Base/Role/shengjiachong02"] = static d => ThingSkins.Planet(d, 0xffe3b0, 0xff9d6e, 0xd9578a),
    };

    static readonly Dictionary<string, Func<Vector3, Color>> skins = new()
    {
        ["Basketball"] = SportSkins.Basketball,
        ["Football"] = SportSkins.Football,
        ["Eye"] = CreatureSkins.Eye,
        ["Mummy"] = CreatureSkins.Mummy,
        ["DullMummy"] = CreatureSkins.DullMummy,
        ["Clown"] = CreatureSkins.Clown,
        ["BrokenClown"] = CreatureSkins.BrokenClown,
        ["Pumpkin"] = CreatureSkins.Pumpkin,
        ["Machine"] = ThingSkins.Machine,
        ["Snow"] = ThingSkins.Snow,
        ["Guard"] = ThingSkins.Guard,
        ["Tides"] = ThingSkins.Tides,
    };

    public string[] Code => ["content/Build/Look/Skins/*.cs", "src/Engine/Graphics/Surfaces/BallSheet.cs"];

    public IEnumerable<Job> Plan(Sources sources)
    {
        foreach (var (path, skin) in worldSkins) yield return new Job(path, [], output => output.Write(path + ".png", Skin.Paint(skin)));
        yield return new Job("speaker and planet", [], output =>
        {
            WriteMaterial(output, "Speaker", "Base/Role/jueseqiu_yinxiang2");
            WriteMaterial(output, "Planet", "Base/Role/shengjiachong01");
        });
        foreach (var (name, skin) in skins) yield return Own(name, () => Skin.Paint(skin));
        yield return Own(Dye.Sheet, static () => Skin.Paint(32, static (x, y) => Dye.ColorAt(x, y, 32).ToVector4()));
        yield return Own(Bandage.Sheet, Bandage.Paint, "Picture");
    }

    static Job Own(string name, Func<byte[]> paint, string shader = RoleShader) => new("skin " + name, [], output =>
    {
        output.Write($"Textures/Roles/{name}.png", paint());
        WriteMaterial(output, name, "Textures/Roles/" + name, shader);
    });

    static void WriteMaterial(Output output, string name, string texture, string shader = RoleShader) =>
        output.Write($"Materials/Roles/{name}.material", $"shader {shader}\ntexture _MainTex {texture}\n");
}
