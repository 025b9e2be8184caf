namespace Fivelane.Content;

/// <summary>Shows colours as people see them who lack one kind of cones, or see no colour at all.</summary>
/// <param name="Name">What is missing.</param>
sealed record Sight(string Name, Vector3 Red, Vector3 Green, Vector3 Blue)
{
    static readonly Vector3 grey = new(0.2126f, 0.7152f, 0.0722f);

    /// <summary>Each colour's share of the light that makes red, green and blue.</summary>
    public static readonly Sight[] Impaired =
    [
        new("red", new(0.152286f, 1.052583f, -0.204868f), new(0.114503f, 0.786281f, 0.099216f), new(-0.003882f, -0.048116f, 1.051998f)),
        new("green", new(0.367322f, 0.860646f, -0.227968f), new(0.280085f, 0.672501f, 0.047413f), new(-0.011820f, 0.042940f, 0.968881f)),
        new("blue", new(1.255528f, -0.076749f, -0.178779f), new(-0.078411f, 0.930809f, 0.147602f), new(0.004733f, 0.691367f, 0.303900f)),
        new("colour", grey, grey, grey),
    ];

    public static readonly Sight[] All = [new("nothing", Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ), .. Impaired];

    public Color See(Color c)
    {
        var light = Tone.ToLight(c);
        return Tone.FromLight(Vector3.Max(new(Vector3.Dot(Red, light), Vector3.Dot(Green, light), Vector3.Dot(Blue, light)), Vector3.Zero));
    }

    public Texture See(Texture picture)
    {
        byte[] pixels = (byte[])picture.Pixels.Clone();
        Color from = default, to = default;
        for (int i = 0; i < pixels.Length; i += 4)
        {
            var c = Color.Bytes(pixels[i], pixels[i + 1], pixels[i + 2]);
            if (c != from) (from, to) = (c, See(c)); // neighbours are often alike
            (pixels[i], pixels[i + 1], pixels[i + 2]) = ((byte)(to.R * 255 + 0.5f), (byte)(to.G * 255 + 0.5f), (byte)(to.B * 255 + 0.5f));
        }
        return new Texture(picture.Width, picture.Height, pixels);
    }

    /// <summary>How different two colours look; neighbours on a colour chart are some 0.05 apart, black and white 1.</summary>
    public float Distance(Color a, Color b) => Vector3.Distance(Tone.ToLab(See(a)), Tone.ToLab(See(b)));
}
