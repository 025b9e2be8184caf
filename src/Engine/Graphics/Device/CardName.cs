using System.Runtime.InteropServices;

namespace Fivelane.Engine;

/// <summary>What the driver of the graphics card calls it.</summary>
static class CardName
{
    const uint Renderer = 0x1F01;

    /// <summary>What drivers call themselves that have no card and let the processor draw.</summary>
    static readonly string[] processors =
        ["llvmpipe", "softpipe", "swrast", "SwiftShader", "Software", "GDI Generic", "Microsoft Basic Render"];

    /// <summary>Without the driver's remarks, such as versions. Only the thread that draws can ask.</summary>
    public static string Find() => Ask().Split(" (", 2)[0].Split('/', 2)[0].Trim();

    /// <summary>There is no card: the processor has to draw, and feels each pixel. Only the thread that draws can ask.</summary>
    public static bool IsMissing() => IsProcessor(Ask());

    internal static bool IsProcessor(string renderer) => processors.Any(p => renderer.Contains(p, StringComparison.OrdinalIgnoreCase));

    static unsafe string Ask()
    {
        try
        {
            nint library = NativeLibrary.Load(OperatingSystem.IsWindows() ? "opengl32"
                : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL" : "libGL.so.1");
            var getString = (delegate* unmanaged<uint, nint>)NativeLibrary.GetExport(library, "glGetString");
            return Marshal.PtrToStringUTF8(getString(Renderer)) ?? "";
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException) { return ""; }
    }
}
