using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Fivelane.Engine;

/// <summary>Meshes as compressed runs of their numbers.</summary>
public static class MeshFile
{
    const int Mark = 0x4D350001; // kind and version

    public static byte[] Write(IReadOnlyList<Mesh> meshes)
    {
        var bytes = new MemoryStream();
        using (var writer = new BinaryWriter(new DeflateStream(bytes, CompressionLevel.Optimal)))
        {
            writer.Write(Mark);
            writer.Write(meshes.Count);
            foreach (var mesh in meshes)
            {
                writer.Write(mesh.Name);
                writer.Write(mesh.Corners.Length);
                writer.Write(mesh.Triangles.Length);
                writer.Write(MemoryMarshal.AsBytes(mesh.Corners.AsSpan()));
                writer.Write(MemoryMarshal.AsBytes(mesh.Triangles.AsSpan()));
            }
        }
        return bytes.ToArray();
    }

    public static Mesh[] Read(byte[] file, string name)
    {
        using var reader = new BinaryReader(new DeflateStream(new MemoryStream(file), CompressionMode.Decompress));
        if (reader.ReadInt32() != Mark) throw new InvalidDataException($"\"{name}\" holds no meshes of this version");
        var meshes = new Mesh[reader.ReadInt32()];
        for (int i = 0; i < meshes.Length; i++)
        {
            string own = reader.ReadString();
            var corners = new float[reader.ReadInt32()];
            var triangles = new ushort[reader.ReadInt32()];
            reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(corners.AsSpan()));
            reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(triangles.AsSpan()));
            meshes[i] = new Mesh(own, corners, triangles);
        }
        return meshes;
    }
}
