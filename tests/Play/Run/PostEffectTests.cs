namespace Fivelane.Tests;

public class PostEffectTests
{
    [Theory]
    [InlineData(DeviceQuality.Pour, false)]
    [InlineData(DeviceQuality.Low, true)]
    [InlineData(DeviceQuality.High, true)]
    public void Looks_run_where_the_device_can_and_end_together(DeviceQuality quality, bool able) =>
        Device.Once(((int)quality, able), static (game, given) =>
    {
        DeviceQualityUtil.SetDefaultQuality(given.Item1);
        GameManager.SetWorldNum(10, fadeIn: false); // begins with a theme that leaves the colour as it is, and changes to one that has its own
        var camera = new SceneObject("camera");
        var effects = camera.AddComponent<CameraPostEffectManager>();
        var (grain, green, colour, never) = (
            camera.AddComponent<GreenMonitor>(), camera.AddComponent<GreenMonitor>(),
            camera.AddComponent<ColorMonitor>(), camera.AddComponent<GreenMonitor>());
        (effects.LowEndPostEffectFilmGrainComponents, effects.LowEndPostEffectGreenMonitorComponents) = ([grain], [green]);
        (effects.HighEndPostEffectColorMonitorComponents, effects.HighEndPostEffectGreenMonitorComponents) = ([colour], [never]);
        effects.TurnOff();
        effects.TurnOnFilmGrain();
        effects.TurnOnGreenMonitor();
        effects.TurnOnColorMonitor();
        Assert.Equal((given.able, given.able, given.able, false), (grain.Enabled, green.Enabled, colour.Enabled, never.Enabled));
        Assert.Equal(new Color(0, 1, 0), colour.m_color);
        LevelDesigner.ShouldRecolorWorld(138);
        effects.TurnOnColorMonitor();
        Assert.Equal((Color.Bytes(255, 142, 0), 0.679f), (colour.m_color, colour.EffectIntensity));
        effects.TurnOff();
        Assert.False(grain.Enabled || green.Enabled || colour.Enabled);
    });
}
