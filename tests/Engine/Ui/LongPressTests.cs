namespace Fivelane.Tests;

public class LongPressTests : UiScene
{
    const float Frame = 0.01f;

    readonly List<string> clicked = [];

    /// <summary>Three offers in one place, each behind the one before, and a button of another kind.</summary>
    [Theory]
    [InlineData(false, 0.1f, "1")]
    [InlineData(false, 0.45f, "1")]
    [InlineData(false, 3, "1 2 3")]
    [InlineData(true, 0.1f, "1")]
    [InlineData(true, 3, "1 2 3")]
    public void A_press_that_stays_passes_all_that_leads_on_and_a_click_one(bool byKey, float seconds, string expected)
    {
        Offer(1);
        Step(1);
        if (byKey) Input.PressKey(Key.Enter);
        else Input.PressPointer(new Vector2(Screen.Width, Screen.Height) / 2);
        Step(seconds);
        bool goesOn = UiInput.HasLedOn;
        if (byKey) Input.ReleaseKey(Key.Enter);
        else Input.ReleasePointer(new Vector2(Screen.Width, Screen.Height) / 2);
        Step(1);
        Assert.Equal((expected, false), (string.Join(' ', clicked), goesOn)); // the last button is in the way
    }

    void Offer(int number)
    {
        var tile = AddTile(AddPanel(number), name: number.ToString());
        tile.Object.AddComponent<Button>(b => (b.IsMain, b.LeadsOn) = (true, number < 4)).AddClick(() =>
        {
            clicked.Add(tile.Object.Name);
            SceneObject.Destroy(tile.Object);
            Offer(number + 1);
        });
    }

    static void Step(float seconds)
    {
        for (float end = seconds - Frame / 2; end > 0; end -= Frame) FrameLoop.Step(Frame);
    }
}
