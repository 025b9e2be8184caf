using Raylib_cs;

namespace Fivelane.Engine;

/// <summary>Sends flat quads to the graphics card through one large buffer that is written round and round.</summary>
sealed unsafe class FlatDrawer
{
    const int MostQuads = 8192;
    const int Float = 0x1406;

    readonly Shade? plain = Shade.Load(""), fading = Shade.Load("FADES");
    readonly uint array, buffer;
    int used;

    public FlatDrawer()
    {
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        buffer = Rlgl.LoadVertexBuffer(null, MostQuads * 4 * sizeof(FlatCorner), true);
        ReadOnlySpan<int> sizes = [2, 2, 4];
        int offset = 0;
        for (uint i = 0; i < 3; i++)
        {
            Rlgl.SetVertexAttribute(i, sizes[(int)i], Float, false, sizeof(FlatCorner), offset);
            Rlgl.EnableVertexAttribute(i);
            offset += sizes[(int)i] * sizeof(float);
        }
        var order = new ushort[MostQuads * 6];
        ReadOnlySpan<int> around = [0, 1, 2, 0, 2, 3];
        for (int i = 0; i < order.Length; i++) order[i] = (ushort)(i / 6 * 4 + around[i % 6]);
        fixed (ushort* p = order) Rlgl.LoadVertexBufferElement(p, order.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    public void Draw(Texture texture, ReadOnlySpan<FlatCorner> corners, bool fades)
    {
        if ((fades ? fading : plain) is not { } shade || corners.Length < 4) return;
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        shade.Use(texture);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(GpuTexture.Of(texture).Id);
        Rlgl.EnableVertexArray(array);
        for (var rest = corners; rest.Length >= 4;)
        {
            int quads = Math.Min(rest.Length / 4, MostQuads);
            if (used + quads > MostQuads) used = 0;
            fixed (FlatCorner* p = rest) Rlgl.UpdateVertexBuffer(buffer, p, quads * 4 * sizeof(FlatCorner), used * 4 * sizeof(FlatCorner));
            Rlgl.DrawVertexArrayElements(used * 6, quads * 6, null);
            used += quads;
            rest = rest[(quads * 4)..];
        }
        Rlgl.DisableVertexArray();
    }

    /// <summary>A program with the places of its values.</summary>
    sealed class Shade(GpuProgram program)
    {
        readonly int canvas = program.Place("uCanvas"), straight = program.Place("uStraight");

        public static Shade? Load(string variant) => GpuProgram.Load("flat", "flat", variant) is { } program ? new Shade(program) : null;

        public void Use(Texture texture)
        {
            program.Use();
            GpuProgram.Set(canvas, new Vector4(2 / UiRoot.WholeWidth, 2 / UiRoot.ActiveHeight, UiRoot.ActiveWidth / 2, 1 / UiRoot.FadeWidth));
            GpuProgram.Set(straight, new Vector4(texture.IsPremultiplied ? 0 : 1));
        }
    }
}
