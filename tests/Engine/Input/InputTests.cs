/*
 * Feeds pointer and key events into the static Input between calls of FrameLoop.Step and reads
 * back what a game would see in each frame. Frame runs one step and puts the first touch into a
 * word, and Frames repeats that, so a whole gesture can be compared as a list. Input outlives a
 * test, so each one lets go of its keys and touches before it ends.
 */
namespace Fivelane.Tests;

public class InputTests
{
    static string Frame()
    {
        FrameLoop.Step(0.05);
        return Input.TouchCount == 0 ? "-" : (Input.IsKeyboardTouch ? "key " : "") + Input.GetTouch(0).Phase;
    }

    static string[] Frames(int count) => [.. Enumerable.Range(0, count).Select(_ => Frame())];

    [Fact]
    public void Press_and_release_between_two_frames_are_seen_one_after_the_other()
    {
        Input.PressPointer(new Vector2(10, 20));
        Input.ReleasePointer(new Vector2(12, 20));
        Input.PressPointer(new Vector2(30, 20));
        // Three events came before one step, yet each step hands out one phase; the finger that
        // stays down is Stationary in the fourth.
        Assert.Equal(["Began", "Ended", "Began", "Stationary"], Frames(4));
        Input.MovePointer(new Vector2(40, 20));
        Assert.Equal("Moved", Frame());
        Assert.Equal(new Vector2(40, 20), Input.PointerPosition);
        Input.CancelTouch();
        Assert.Equal(["Canceled", "-"], Frames(2));
        Input.ReleasePointer(default); // belongs to no touch any more
        Assert.Equal("-", Frame());
    }

    [Fact]
    public void Steering_keys_slide_a_finger_from_the_middle_and_yield_to_the_mouse()
    {
        Input.PressKey(Key.Right);
        Assert.Equal("key Began", Frame());
        Assert.Equal(Screen.Width / 2f, Input.GetTouch(0).Position.X);
        Assert.Equal("key Moved", Frame());
        Assert.True(Input.GetTouch(0).Position.X > Screen.Width / 2f);
        Input.PressPointer(new Vector2(10, 20));
        // The keyboard's touch has to end in a frame of its own before the mouse's begins.
        Assert.Equal(["key Ended", "Began", "Stationary"], Frames(3));
        Input.ReleaseKey(Key.Right);
        Input.ReleasePointer(default);
        Assert.Equal(["Ended", "-"], Frames(2));
    }

    [Fact]
    public void A_key_that_was_hit_between_two_frames_is_down_for_one()
    {
        Input.PressKey(Key.Escape);
        Input.ReleaseKey(Key.Escape);
        FrameLoop.Step(0.01);
        Assert.True(Input.WentDown(Key.Escape) && Input.IsDown(Key.Escape));
        FrameLoop.Step(0.01);
        Assert.False(Input.WentDown(Key.Escape) || Input.IsDown(Key.Escape));
    }
}
