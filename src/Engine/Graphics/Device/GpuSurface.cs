using Raylib_cs;

namespace Fivelane.Engine;

/// <summary>A <see cref="SurfaceProgram"/> on the graphics card, with what every picture and every material tells it.</summary>
sealed class GpuSurface
{
    readonly SurfaceProgram program;
    readonly GpuProgram gpu;
    readonly int[] values;
    readonly int view, eye, light, fog, fogColour, lit, shade, sheen, skyLow, skyHigh, skyGlow, sky, ground, screen, breadth, time, shift;

    public GpuSurface(SurfaceProgram program, GpuProgram gpu)
    {
        (this.program, this.gpu) = (program, gpu);
        gpu.Use();
        for (int i = 0; i < program.Textures.Length; i++) gpu.Connect(program.Textures[i], i);
        values = [.. program.Values.Select(v => gpu.Place(v.Name))];
        (view, eye, light, fog, fogColour) = (gpu.Place("uView"), gpu.Place("uEye"), gpu.Place("uLight"), gpu.Place("uFog"), gpu.Place("uFogColour"));
        (lit, shade, sheen, shift) = (gpu.Place("uLit"), gpu.Place("uShade"), gpu.Place("uSheen"), gpu.Place("uShift"));
        (skyLow, skyHigh, skyGlow) = (gpu.Place("uSkyLow"), gpu.Place("uSkyHigh"), gpu.Place("uSkyGlow"));
        (sky, ground, time) = (gpu.Place("uSky"), gpu.Place("uGround"), gpu.Place("uTime"));
        (screen, breadth) = (gpu.Place("uScreen"), gpu.Place("uBreadth"));
    }

    /// <summary>Values that hold for everything in a picture.</summary>
    public void BeginPicture(in Eye from, PixelArea picture)
    {
        gpu.Use();
        GpuProgram.Set(view, from.ToPicture);
        GpuProgram.Set(eye, new Vector4(from.Position, 1));
        GpuProgram.Set(light, new Vector4(Vector3.Normalize(SceneSettings.LightDirection), SceneSettings.Vignette));
        GpuProgram.Set(fog, new Vector4(
            SceneSettings.FogStart,
            1 / MathF.Max(0.01f, SceneSettings.FogEnd - SceneSettings.FogStart),
            SceneSettings.Fog ? 1 : 0,
            SceneSettings.RimLight));
        GpuProgram.Set(fogColour, SceneSettings.FogColor.ToVector4());
        GpuProgram.Set(lit, SceneSettings.LightColor.ToVector4());
        GpuProgram.Set(shade, Vector4.Lerp(SceneSettings.AmbientSky.ToVector4(), SceneSettings.SkyLow.ToVector4(), 0.28f));
        GpuProgram.Set(sheen, SceneSettings.Sheen.ToVector4());
        GpuProgram.Set(skyLow, SceneSettings.SkyLow.ToVector4());
        GpuProgram.Set(skyHigh, SceneSettings.SkyHigh.ToVector4());
        GpuProgram.Set(skyGlow, SceneSettings.SkyGlow.ToVector4());
        GpuProgram.Set(sky, Vector4.Lerp(SceneSettings.SkyHigh.ToVector4(), Vector4.One, 0.5f));
        GpuProgram.Set(ground, SceneSettings.GroundColor.ToVector4());
        float width = picture.Width / Screen.Breadth; // of the screen in its middle
        GpuProgram.Set(screen, new Vector4(picture.Left + (picture.Width - width) / 2, picture.Bottom, 1 / width, 1f / picture.Height));
        GpuProgram.Set(breadth, new Vector4(Screen.Breadth));
        GpuProgram.Set(time, new Vector4((float)(Time.Game % 3600), 0, 0, 0));
    }

    /// <summary>A material's values and pictures, and over them those of a single renderer.</summary>
    public void Take(Material material, IReadOnlyDictionary<string, Vector4>? overrides, Texture blank)
    {
        gpu.Use();
        var own = MaterialPaint.Of(material).Values;
        for (int i = 0; i < values.Length; i++)
        {
            if (values[i] < 0) continue;
            GpuProgram.Set(values[i], overrides is not null && overrides.TryGetValue(program.Values[i].Name, out var value) ? value : own[i]);
        }
        GpuProgram.Set(shift, new Vector4(material.MainTextureOffset, material.MainTexture is { IsPremultiplied: true } ? 1 : 0, 0));
        for (int i = program.Textures.Length - 1; i >= 0; i--)
        {
            Rlgl.ActiveTextureSlot(i);
            Rlgl.EnableTexture(GpuTexture.Of(material.GetTexture(program.Textures[i]) ?? blank).Id);
        }
    }
}
