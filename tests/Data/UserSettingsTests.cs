/*
 * Shows on one device, started twice, that the switches read as on before any change, that
 * toggling music leaves the sound key at 1, and that the second start sees the music still off.
 */
namespace Fivelane.Tests;

public class UserSettingsTests
{
    [Fact]
    public void Switches_are_on_until_turned_off_and_stay_so()
    {
        using var device = new Device();
        device.Start(static game =>
        {
            Assert.True(UserSettings.IsSoundOn && UserSettings.IsRecordingOn);
            UserSettings.ToggleMusic();
            Assert.Equal((1, 0), (Prefs.GetInt("Sound Effects"), Prefs.GetInt("Music")));
        });
        device.Start(static game =>
        {
            Assert.True(UserSettings.IsMusicOff && UserSettings.IsSoundOn);
            UserSettings.SetMusicTo(true);
            Assert.Equal(1, Prefs.GetInt("Music"));
        });
    }
}
