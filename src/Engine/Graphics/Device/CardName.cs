using System.Runtime.InteropServices;

namespace Fivelane.Engine;

/// <summary>What the driver of the graphics card calls it.</summary>
static class CardName
{
    const uint Renderer = 0x1F01;

    /// <summary>Without the driver's remarks, such as versions. Only the thread that draws can ask.</summary>
    public static unsafe string Find()
    {
        try
        {
            nint library = NativeLibrary.Load(OperatingSystem.IsWindows() ? "opengl32"
                : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL" : "libGL.so.1");
            var getString = (delegate* unmanaged<uint, nint>)NativeLibrary.GetExport(library, "glGetString");
            return (Marshal.PtrToStringUTF8(getString(Renderer)) ?? "").Split(" (", 2)[0].Split('/', 2)[0].Trim();
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException) { return ""; }
    }
}
