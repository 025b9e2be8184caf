/*
 * Checks that a SceneButton shifts its transform by an offscreen offset and brings it back to the
 * place it had when the button was made, and that a missing offset or a missing transform moves
 * nothing.
 */
namespace Fivelane.Tests;

public class SceneButtonTests
{
    [Fact]
    public void A_button_slides_off_the_screen_and_back_to_where_it_was_and_stays_without_a_way() => Device.Once(static game =>
    {
        var o = new SceneObject("button");
        o.Transform.LocalPosition = new Vector3(1, 2, 3);
        var button = new SceneButton(ButtonId.Pause, o.Transform);
        game.Expect("before any offscreenRange was set");
        button.SetOnOffscreen(1);
        Assert.Equal(new Vector3(1, 2, 3), o.Transform.LocalPosition);
        button.SetOffscreenY(-10, applyNow: true);
        // The offset is added to the resting place, so Y becomes 2 - 10 = -8 while X and Z stay.
        Assert.Equal(new Vector3(1, -8, 3), o.Transform.LocalPosition);
        button.SetOnOffscreen(0);
        Assert.Equal(new Vector3(1, 2, 3), o.Transform.LocalPosition);
        new SceneButton(ButtonId.Null, null).SetOffscreenX(5, applyNow: true); // no object: nothing happens
    });
}
