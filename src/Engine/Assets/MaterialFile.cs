namespace Fivelane.Engine;

/// <summary>
/// A material as text, one setting a line: "shader NAME", "queue 3000", "float _Name 1", "color _Name ffc84e",
/// "texture _Name Path/Of/Texture", "keyword NAME".
/// </summary>
public static class MaterialFile
{
    internal static Material Read(PackageFile file)
    {
        var material = Read(file.Text, file.Name, path => Assets.Load<Texture>(path),
            (line, fault) => EngineLog.Error($"{file.Path}.material({line}): {fault}"));
        MaterialPaint.Of(material); // now, and not when it first comes into sight
        return material;
    }

    public static Material Read(string text, string name, Func<string, Texture?> load, Action<int, string> report)
    {
        var material = new Material("", name);
        int at = 0;
        foreach (string line in text.ReplaceLineEndings("\n").Split('\n'))
        {
            at++;
            if (line.Length == 0 || line.StartsWith("//")) continue;
            try { Set(material, line.Split(' ', 3), load); }
            catch (Exception e) when (e is FormatException or IndexOutOfRangeException) { report(at, $"\"{line}\" can't be read: {e.Message}"); }
        }
        return material;
    }

    static void Set(Material material, string[] words, Func<string, Texture?> load)
    {
        switch (words[0])
        {
            case "shader": material.Shader = string.Join(' ', words[1..]); break;
            case "queue": material.RenderQueue = (int)PlainValues.Read(words[1], typeof(int)); break;
            case "float": material.SetFloat(words[1], (float)PlainValues.Read(words[2], typeof(float))); break;
            case "color": material.SetColor(words[1], (Color)PlainValues.Read(words[2], typeof(Color))); break;
            case "texture": material.SetTexture(words[1], load(words[2]) ?? throw new FormatException($"There is no texture \"{words[2]}\"")); break;
            case "keyword": material.SetKeyword(words[1], true); break;
            default: throw new FormatException("a material has no such setting");
        }
    }
}
