using static Fivelane.Content.Skin;

namespace Fivelane.Content;

/// <summary>Balls for games.</summary>
static class SportSkins
{
    public static Color Basketball(Vector3 d)
    {
        float bow = MathF.Abs(d.X) - 0.5f - 0.32f * d.Z * d.Z;
        float seam = MathF.Min(MathF.Min(MathF.Abs(d.X), MathF.Abs(d.Z)), MathF.Abs(bow) * 0.85f);
        return Ink(0xff8a45).With(0xe86a2e, seam - 0.075f, 0.5f).With(0x6e1f1c, seam - 0.03f);
    }

    /// <summary>Twelve faces with five corners among twenty with six.</summary>
    public static Color Football(Vector3 d)
    {
        float best = 0, second = 0;
        bool isDark = false;
        foreach (var (normal, reach) in faces)
        {
            float near = Vector3.Dot(d, normal) / reach;
            if (near > best) (second, best, isDark) = (best, near, reach > 0.93f);
            else if (near > second) second = near;
        }
        float joint = (best - second) * 1.3f;
        return isDark ? Ink(0x2b3060) : Ink(0xf4f7ff).With(0x8f9bc4, joint - 0.03f);
    }

    static readonly (Vector3 Normal, float Reach)[] faces = Faces();

    static (Vector3, float)[] Faces()
    {
        const float golden = 1.618034f, fiveCornered = 0.9393f, sixCornered = 0.9149f;
        var corners = new List<Vector3>();
        foreach (float a in (ReadOnlySpan<float>)[-1, 1])
            foreach (float b in (ReadOnlySpan<float>)[-golden, golden])
                corners.AddRange([new(0, a, b), new(a, b, 0), new(b, 0, a)]);
        for (int i = 0; i < corners.Count; i++) corners[i] = Vector3.Normalize(corners[i]);

        const float neighbours = 0.4f; // of two neighbouring corners the product is 0.447, of others it is negative
        var faces = corners.ConvertAll(static c => (c, fiveCornered));
        for (int i = 0; i < corners.Count; i++)
            for (int j = 0; j < i; j++)
                for (int k = 0; k < j; k++)
                    if (MathF.Min(Vector3.Dot(corners[i], corners[j]), MathF.Min(Vector3.Dot(corners[j], corners[k]), Vector3.Dot(corners[i], corners[k]))) > neighbours)
                        faces.Add((Vector3.Normalize(corners[i] + corners[j] + corners[k]), sixCornered));
        return [.. faces];
    }
}
