using System.Text;
using Raylib_cs;

namespace Fivelane.Engine;

/// <summary>A compiled pair of shader texts and the places of its values.</summary>
sealed unsafe class GpuProgram
{
    readonly uint id;

    GpuProgram(uint id) => this.id = id;

    /// <summary>Null, with a line in the log, when the texts don't compile.</summary>
    public static GpuProgram? Load(string vertex, string fragment, string variant = "")
    {
        uint id = Raylib.LoadShaderFromMemory(Text(vertex + ".vs", variant), Text(fragment + ".fs", variant)).Id;
        if (id != 0 && id != Rlgl.GetShaderIdDefault()) return new GpuProgram(id);
        EngineLog.Error($"The shader \"{fragment}\" {variant} does not work on this machine");
        return null;
    }

    public void Use() => Rlgl.EnableShader(id);

    /// <summary>Where a value goes; negative when the program has no use for it.</summary>
    public int Place(string name)
    {
        byte[] text = Encoding.ASCII.GetBytes(name + '\0');
        fixed (byte* p = text) return Rlgl.GetLocationUniform(id, (sbyte*)p);
    }

    /// <summary>Tells a texture of the program which slot it is read from.</summary>
    public void Connect(string texture, int slot)
    {
        if (Place(texture) is >= 0 and var place) Rlgl.SetUniform(place, &slot, (int)ShaderUniformDataType.Int, 1);
    }

    public static void Set(int place, Vector4 value)
    {
        if (place >= 0) Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Vec4, 1);
    }

    /// <summary>A matrix for row vectors lies in memory as the shader's for column vectors does.</summary>
    public static void Set(int place, in Matrix4x4 value)
    {
        if (place >= 0) Rlgl.SetUniformMatrix(place, Matrix4x4.Transpose(value));
    }

    static string Text(string file, string variant)
    {
        using var stream = typeof(GpuProgram).Assembly.GetManifestResourceStream("Shaders/" + file)
            ?? throw new InvalidOperationException($"The shader text \"{file}\" is missing from the program");
        string text = new StreamReader(stream).ReadToEnd();
        return variant.Length == 0 ? text : text.Insert(text.IndexOf('\n') + 1, $"#define {variant}\n");
    }
}
