namespace Fivelane.Game;

/// <summary>
/// Lays the looks of some themes over the whole picture. Each look has its effects on the camera,
/// set up with the scene; looks add up until they are switched off together.
/// </summary>
public sealed class CameraPostEffectManager : Component
{
    public List<ImageEffect>
        HighEndPostEffectFilmGrainComponents = [], LowEndPostEffectFilmGrainComponents = [],
        HighEndPostEffectRetroComponents = [], LowEndPostEffectRetroComponents = [],
        HighEndPostEffectGreenMonitorComponents = [], LowEndPostEffectGreenMonitorComponents = [],
        HighEndPostEffectColorMonitorComponents = [];

    readonly record struct Tuning(Color Color, float Green, float Background, float Effect);

    /// <summary>The colour monitor by theme number; other themes leave it as it is.</summary>
    static readonly Dictionary<int, Tuning> monitors = new()
    {
        [16] = new(Color.Bytes(255, 189, 0), 0.43f, 0, 0.679f),
        [17] = new(Color.Bytes(255, 0, 0), 0.43f, 0, 0.679f),
        [19] = new(Color.Bytes(255, 142, 0), 0.43f, 0, 0.679f),
        [20] = new(Color.Bytes(255, 79, 0), 0.43f, 0, 0.75f),
        [22] = new(Color.Bytes(255, 207, 122), 0.5f, 0.054f, 0.5f),
    };

    static bool IsAble => DeviceQualityChecker.GetDeviceQuality() is DeviceQuality.Low or DeviceQuality.High;

    public void TurnOff()
    {
        foreach (var look in (ReadOnlySpan<List<ImageEffect>>)[
            HighEndPostEffectFilmGrainComponents, HighEndPostEffectRetroComponents, HighEndPostEffectGreenMonitorComponents,
            LowEndPostEffectFilmGrainComponents, LowEndPostEffectRetroComponents, LowEndPostEffectGreenMonitorComponents,
            HighEndPostEffectColorMonitorComponents]) Switch(look, false);
    }

    public void TurnOnFilmGrain() => TurnOn(HighEndPostEffectFilmGrainComponents, LowEndPostEffectFilmGrainComponents);
    public void TurnOnGreenMonitor() => TurnOn(HighEndPostEffectGreenMonitorComponents, LowEndPostEffectGreenMonitorComponents);
    public void TurnOnRetro() => TurnOn(HighEndPostEffectRetroComponents, LowEndPostEffectRetroComponents);

    public void TurnOnColorMonitor()
    {
        if (monitors.TryGetValue(LevelDesigner.CurrentWorldThemeNumber, out var tuning))
            foreach (var effect in HighEndPostEffectColorMonitorComponents)
                if (effect is ColorMonitor monitor)
                    (monitor.m_color, monitor.GreenIntensity, monitor.BackgroundIntensity, monitor.EffectIntensity) =
                        (tuning.Color, tuning.Green, tuning.Background, tuning.Effect);
        Switch(HighEndPostEffectColorMonitorComponents, IsAble);
    }

    /// <summary>Called with strong shakes; shows nothing.</summary>
    public void ActivateEffect() { }

    /// <summary>The cheaper effects of a look serve every device that is able.</summary>
    static void TurnOn(List<ImageEffect> highEnd, List<ImageEffect> lowEnd)
    {
        Switch(highEnd, false);
        Switch(lowEnd, IsAble);
    }

    static void Switch(List<ImageEffect> look, bool on)
    {
        foreach (var effect in look) effect.Enabled = on;
    }
}
