using Raylib_cs;

namespace Fivelane.Engine;

/// <summary>The graphics card's copy of a <see cref="Mesh"/>, ready to be drawn many times at once.</summary>
sealed unsafe class GpuMesh
{
    const int Float = 0x1406;
    const uint FirstOfInstance = 4;

    readonly GpuName array, corners, triangles;
    readonly int count;

    GpuMesh(Mesh mesh)
    {
        count = mesh.Triangles.Length;
        array = new GpuName(GpuKind.VertexArray, Rlgl.LoadVertexArray());
        Rlgl.EnableVertexArray(array.Id);
        fixed (float* p = mesh.Corners) corners = new GpuName(GpuKind.Buffer, Rlgl.LoadVertexBuffer(p, mesh.Corners.Length * sizeof(float), false));
        ReadOnlySpan<int> sizes = [3, 2, 3, 4];
        int offset = 0;
        for (uint i = 0; i < sizes.Length; i++)
        {
            Rlgl.SetVertexAttribute(i, sizes[(int)i], Float, false, Mesh.Stride * sizeof(float), offset);
            Rlgl.EnableVertexAttribute(i);
            offset += sizes[(int)i] * sizeof(float);
        }
        fixed (ushort* p = mesh.Triangles) triangles = new GpuName(GpuKind.Buffer, Rlgl.LoadVertexBufferElement(p, count * sizeof(ushort), false));
        for (uint i = FirstOfInstance; i < FirstOfInstance + 4; i++)
        {
            Rlgl.EnableVertexAttribute(i);
            Rlgl.SetVertexAttributeDivisor(i, 1);
        }
        mesh.HandOver();
    }

    public static GpuMesh Of(Mesh mesh) => (GpuMesh)(mesh.Device ??= new GpuMesh(mesh));

    /// <summary>Draws copies whose data lie one after the other in a buffer.</summary>
    public void Draw(uint instances, int first, int copies)
    {
        Rlgl.EnableVertexArray(array.Id);
        Rlgl.EnableVertexBuffer(instances);
        int at = first * sizeof(Instance);
        for (uint i = 0; i < 4; i++) Rlgl.SetVertexAttribute(FirstOfInstance + i, 4, Float, false, sizeof(Instance), at + (int)i * sizeof(Vector4));
        Rlgl.DrawVertexArrayElementsInstanced(0, count, null, copies);
    }
}
