using System.Runtime.InteropServices;
using Raylib_cs;

namespace Fivelane.Engine;

/// <summary>Two pictures beside the window's own, between which image effects pass their work.</summary>
sealed unsafe partial class PictureBuffers
{
    const uint ReadBuffer = 0x8CA8, DrawBuffer = 0x8CA9;
    const int ColourBit = 0x4000;

    readonly Picture?[] pictures = new Picture?[2];
    readonly Material plain = new("Copy");

    /// <summary>A part of the window as it is now.</summary>
    public Picture Grab(PixelArea part)
    {
        var picture = Get(0, part.Width, part.Height);
        Rlgl.BindFramebuffer(ReadBuffer, 0);
        Rlgl.BindFramebuffer(DrawBuffer, picture.Buffer);
        Blit(part.Left, part.Bottom, part.Left + part.Width, part.Bottom + part.Height, 0, 0, part.Width, part.Height, ColourBit);
        Rlgl.DisableFramebuffer();
        return picture;
    }

    /// <summary>Another picture than the given one to draw into.</summary>
    public Picture Other(Picture than) => Get(ReferenceEquals(than, pictures[0]) ? 1 : 0, than.Width, than.Height);

    public void Draw(MeshDrawer meshes, Picture source, Picture destination, Material? through)
    {
        through ??= plain;
        through.SetTexture("_MainTex", source.Texture);
        if (destination.Buffer != 0)
        {
            Rlgl.EnableFramebuffer(destination.Buffer);
            Rlgl.Viewport(0, 0, destination.Width, destination.Height);
        }
        meshes.DrawOver(through);
        if (destination.Buffer != 0) Rlgl.DisableFramebuffer();
    }

    Picture Get(int which, int width, int height)
    {
        if (pictures[which] is { } present && present.Width == width && present.Height == height) return present;
        if (pictures[which] is { } old)
        {
            Rlgl.UnloadFramebuffer(old.Buffer);
            old.Texture!.Release();
        }
        var texture = GpuTexture.Empty(width, height);
        uint buffer = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(buffer, GpuTexture.Of(texture).Id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        return pictures[which] = new Picture(width, height, texture, buffer);
    }

    [LibraryImport("raylib", EntryPoint = "rlBlitFramebuffer")]
    private static partial void Blit(int left, int bottom, int right, int top, int toLeft, int toBottom, int toRight, int toTop, int what);
}
