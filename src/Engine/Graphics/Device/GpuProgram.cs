using System.Text;
using Raylib_cs;

namespace Fivelane.Engine;

/// <summary>A compiled pair of shader texts and the places of its values.</summary>
sealed unsafe class GpuProgram
{
    readonly uint id;
    readonly Dictionary<string, int> places = [];

    GpuProgram(uint id) => this.id = id;

    /// <summary>Null, with the driver's complaint in the log, when the texts don't compile.</summary>
    public static GpuProgram? Load(string name)
    {
        uint id = Raylib.LoadShaderFromMemory(Text(name + ".vs"), Text(name + ".fs")).Id;
        if (id != 0 && id != Rlgl.GetShaderIdDefault()) return new GpuProgram(id);
        EngineLog.Error($"The shader \"{name}\" does not work on this machine");
        return null;
    }

    public void Use() => Rlgl.EnableShader(id);

    /// <summary>Where a value goes; negative when the program has no use for it.</summary>
    public int Place(string name)
    {
        if (places.TryGetValue(name, out int place)) return place;
        byte[] text = Encoding.ASCII.GetBytes(name + '\0');
        fixed (byte* p = text) return places[name] = Rlgl.GetLocationUniform(id, (sbyte*)p);
    }

    public static void Set(int place, Vector4 value)
    {
        if (place >= 0) Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Vec4, 1);
    }

    public static void Set(int place, in Matrix4x4 value)
    {
        if (place >= 0) Rlgl.SetUniformMatrix(place, value);
    }

    static string Text(string file)
    {
        using var stream = typeof(GpuProgram).Assembly.GetManifestResourceStream("Shaders/" + file)
            ?? throw new InvalidOperationException($"The shader text \"{file}\" is missing from the program");
        return new StreamReader(stream).ReadToEnd();
    }
}
