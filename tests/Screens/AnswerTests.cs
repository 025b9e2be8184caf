namespace Fivelane.Tests;

/// <summary>What looks as if it could be pressed answers, also where it has nothing to give.</summary>
public class AnswerTests
{
    static ViewManager Views => Singleton<ViewManager>.Instance;

    [Theory]
    [InlineData(ViewNames.PresentGiftViewModule, "gift_1")]
    [InlineData(ViewNames.LetterViewModule, "btn_send")]
    [InlineData(ViewNames.RedeemViewModule, "RedeemButton_bg")]
    public void Who_lacks_something_hears_how_to_get_it_or_can_type_it(string screen, string button) => Device.Once((screen, button), static (game, press) =>
    {
        game.OpenReadyMenu();
        Views.Open(press.screen);
        game.Run(1);
        game.Tap(RunDriver.Part(press.screen, press.button));
        Assert.True(TextInput.Focused is not null || Views.IsOpen(ViewNames.DialogYesViewModule));
    });

    [Theory]
    [InlineData("ContinueButton", 82)]
    [InlineData("HomeSprite", 62)]
    public void A_key_that_is_drawn_on_a_button_is_part_of_it(string button, int above) => Device.Once((button, above), static (game, key) =>
    {
        game.OpenPath();
        game.StartRolling();
        game.Run(0.5);
        game.Release(Screen.Width / 2f, Screen.Height / 3f);
        game.Tap(Key.Escape);
        game.Run(1);
        var corner = TestGame.PlaceOf(RunDriver.Part(ViewNames.MainViewModule, key.button)) + new Vector2(225, key.above) * Screen.Height / UiRoot.ActiveHeight;
        game.Tap(corner.X, corner.Y);
        if (key.button == "HomeSprite") game.RunUntil(static () => RunDriver.IsMenuUp, 5);
        else Assert.False(RunDriver.GoOn.Active);
    });

    /// <summary>A press beside the button starts the ball.</summary>
    [Fact]
    public void The_number_over_a_button_is_part_of_it() => Device.Once(static game =>
    {
        game.OpenPath();
        game.Tap(RunDriver.Part(ViewNames.MainViewModule, "ShieldNum"));
        Assert.Equal((true, false), (PropsShield.IsUseingShield, GameManager.GameStarted));
    });

    [Fact]
    public void What_has_no_use_now_does_not_shine() => Device.Once(static game =>
    {
        game.OpenPath();
        var shield = RunDriver.Part(ViewNames.MainViewModule, "ShieldButton");
        float before = shield.GetComponent<Button>()!.NormalColor.R;
        game.Tap(shield);
        Assert.True(shield.GetComponent<Button>()!.NormalColor.R < before);
        Views.Open(ViewNames.ClimbingTowerViewModule);
        var floors = Enumerable.Range(1, 6).Select(static n => RunDriver.Part(ViewNames.ClimbingTowerViewModule, $"mask_{n}").Transform.Parent!);
        Assert.Equal([true, false, false, false, false, false], floors.Select(static f => f.GetComponent<Button>()!.Enabled));
        PresentGift.All[0].IsReceived = true;
        Views.Open(ViewNames.PresentGiftViewModule);
        Assert.False(RunDriver.Part(ViewNames.PresentGiftViewModule, "gift_1").GetComponent<Button>()!.Enabled);
    });
}
