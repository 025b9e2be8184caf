namespace Fivelane.Tests;

public class RoleDisplayTests
{
    [Theory]
    [InlineData(DeviceQuality.Pour)]
    [InlineData(DeviceQuality.High)]
    public void Each_role_shows_itself_alone_and_looks_at_the_player_again(DeviceQuality quality) =>
        Device.Once((int)quality, static (game, quality) =>
    {
        game.OpenMenu();
        DeviceQualityUtil.SetDefaultQuality((DeviceQuality)quality);
        var group = new SceneObject("group");
        var display = new SceneObject("camera").AddComponent<DisplayBallMono>(d => d.mGroup = group.Transform);
        foreach (var role in Enum.GetValues<RoleKind>())
        {
            display.ChangeBall(role);
            var model = display.mDisplayBall!.rootObject.Transform;
            var standing = model.LocalRotation;
            for (int i = 0; i < 30; i++)
            {
                display.Turn(5);
                game.Step();
            }
            Assert.Equal(150, Apart(standing, model.LocalRotation), 1f);
            display.LetGo();
            game.Run(4);
            Assert.Equal(0, Apart(standing, model.LocalRotation), 1f);
            Assert.Equal(1, group.Transform.ChildCount);
            Assert.Contains(model.Object.GetComponentsBelow<Renderer>(includeInactive: false), r => r.IsRunning && r.Mesh is not null);
        }
    });

    static float Apart(Quaternion a, Quaternion b) => 2 * MathF.Acos(MathF.Min(1, MathF.Abs(Quaternion.Dot(a, b)))) * 180 / MathF.PI;
}
