using static Fivelane.Game.DeviceQuality;

namespace Fivelane.Tests;

public class DeviceQualityTests
{
    [Theory]
    [InlineData(1024, 1024, Pour)]
    [InlineData(1025, 1024, High)]
    [InlineData(3000, 4096, Pour)]
    public void Memory_decides_once_until_the_player_does(int memory, int minimum, DeviceQuality expected) =>
        Device.Once((memory, minimum, (int)expected), static (game, given) =>
    {
        var (memory, minimum, expected) = given;
        App.MemoryMegabytes = memory;
        DeviceQualityChecker.androidHighQualityMemoryMinimum = minimum;
        Assert.Equal(expected, DeviceQualityChecker.GetDeviceQualityAsInt());
        DeviceQualityChecker.androidHighQualityMemoryMinimum = memory > minimum ? memory : 0; // would now give the opposite
        Assert.Equal(expected, DeviceQualityChecker.GetDeviceQualityAsInt());
        DeviceQualityUtil.SetDefaultQuality(Low);
        Assert.True(DeviceQualityChecker.QualityIsLow);
        PrefsGate.DeleteKey(DeviceQualityUtil.GAME_RENDERING_QUALITY);
        Assert.Equal(expected, DeviceQualityChecker.GetDeviceQualityAsInt());
    });

    [Fact]
    public void The_choice_goes_to_and_fro_and_survives_a_restart()
    {
        using var device = new Device();
        device.Start(static game =>
        {
            App.MemoryMegabytes = 8000;
            Assert.Equal(DeviceQualityUtil.NextQuality, DeviceQualityUtil.NextQuality);
            var steps = new List<DeviceQuality>();
            for (int i = 0; i < 5; i++)
            {
                steps.Add(DeviceQualityUtil.NextQuality);
                DeviceQualityUtil.SetDefaultQuality((int)steps[^1]);
            }
            Assert.Equal([Low, Pour, Low, High, Low], steps);
        });
        device.Start(static game => Assert.Equal(Low, DeviceQualityChecker.GetDeviceQuality()));
    }

    [Fact]
    public void A_device_set_for_debugging_beats_the_choice() => Device.Once(static game =>
    {
        DeviceQualityChecker.DebugQuality = Pour;
        DeviceQualityUtil.SetDefaultQuality(High);
        Assert.True(DeviceQualityChecker.QualityIsPour);
    });

    [Fact]
    public void Unreadable_entries_of_the_list_of_devices_are_told_and_left_out() => Device.Once(static game =>
    {
        game.Expect("BlackList");
        var list = DeviceQualityUtil.ReadBlackList("A:2,,B,C:x,A:0,:1,D:7");
        Assert.Equal([new("A", High), new("D", (DeviceQuality)7)], list);
        Assert.Equal(["BlackList Parse Error", "BlackList Contains RepeatItem!"], game.Errors);
        DeviceQuality? quality = null;
        Assert.False(DeviceQualityUtil.IfInBlackList(ref quality));
    });
}
