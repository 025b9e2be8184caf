/*
 * Checks the row of heroes in the main view: opening it, choosing from it and closing it, and what
 * it does with locked or unknown heroes. Tests open a path, tap parts by name through Press and
 * then compare which parts are active with BallDataModule.WornRole. The world must not have
 * started rolling while the row is used, as the first press of a run closes it.
 */
namespace Fivelane.Tests;

public class HeroRowTests
{
    static SceneObject Part(string name) => RunDriver.Part(ViewNames.MainViewModule, name);

    static bool IsTipShown => RunDriver.Part(ViewNames.PromptViewModule, "tip").Active;

    static void Press(TestGame game, string button)
    {
        game.Tap(Part(button));
        // Gives the view time to finish opening or closing before a test looks at it or taps
        // again.
        game.Run(0.6);
    }

    [Fact]
    public void Heroes_opens_a_row_whose_press_chooses_and_closes_and_its_second_press_leads_to_all() => Device.Once(static game =>
    {
        game.OpenPath();
        Press(game, "SwitchBall");
        Assert.Equal((true, false), (Part("SwitchBall_bg").Active, IsTipShown)); // it would cover the row
        Press(game, "Icon_shieldball");
        Assert.True(IsTipShown);
        Assert.Equal((RoleKind.ShieldBall, false, false), (BallDataModule.WornRole, Part("SwitchBall_bg").Active, GameManager.GameStarted));

        // The row is opened again to see that the mark has moved to the new hero.
        Press(game, "SwitchBall");
        Assert.Equal((true, false), (Part("worn_2").Active, Part("worn_1").Active));
        // The row is already open, so this press opens the view of all roles instead.
        Press(game, "SwitchBall");
        Assert.True(Singleton<ViewManager>.Instance.IsOpen(ViewNames.RoleFragCollectViewModule));
    });

    [Fact]
    public void The_classic_ball_stays_in_the_ring_that_a_world_begins_with_when_it_is_chosen_once_more() => Device.Once(static game =>
    {
        game.OpenPathIn(2);
        Press(game, "SwitchBall");
        Press(game, "Icon_Defaultball");
        var ball = Ball.Present!;
        // It is enough that one of the three bodies is within a unit of the ball. If choosing the
        // same ball again left the ring behind, none would be.
        Assert.Contains(new[] { ball.QuadGroup, ball.GeoLowPoly, ball.GeoHighPoly }, static body => Vector3.Distance(body!.Position, Ball.Position) < 1);
    });

    [Fact]
    public void An_armed_shield_stays_in_sight_when_another_hero_is_chosen() => Device.Once(static game =>
    {
        game.OpenPath();
        // Armed before the change of hero, so the new ball has to take over the shield's picture
        // and not only its state.
        game.Tap(Part("ShieldButton"));
        Press(game, "SwitchBall");
        Press(game, "Icon_shieldball");
        Assert.Equal((true, true), (PropsShield.IsUseingShield, Ball.Present!.ShieldQuad!.Object.Active));
    });

    [Fact]
    public void A_locked_hero_shows_how_to_get_it() => Device.Once(static game =>
    {
        // Three trials use up what a hero can be tried for free, so its lock shows and not its
        // free mark.
        for (int trial = 0; trial < 3; trial++) BallDataModule.RecordTrial(RoleKind.EyeBall);
        game.OpenPath();
        Press(game, "SwitchBall");
        Assert.Equal((true, false), (Part("lock_4").Active, Part("free_4").Active));
        Press(game, "Icon_Eyeball");
        // The press only picks the role the opened view shows. The ball goes on wearing the plain
        // one.
        Assert.Equal((RoleKind.EyeBall, RoleKind.DefaultBall), (Modules.Get<RoleFragCollectDataModule>().CurrentRole, BallDataModule.WornRole));
        Assert.True(Singleton<ViewManager>.Instance.IsOpen(ViewNames.RoleFragCollectViewModule));
    });

    [Fact]
    public void A_press_that_just_misses_a_hero_does_not_start_the_ball() => Device.Once(static game =>
    {
        game.OpenPath();
        Press(game, "SwitchBall");
        // 66 is in units of the interface, and the ratio of the heights turns it into screen
        // pixels. The tap lands above the icon but must not reach the game behind it.
        var above = TestGame.PlaceOf(Part("Icon_Defaultball")) + new Vector2(0, 66) * Screen.Height / UiRoot.ActiveHeight;
        game.Tap(above.X, above.Y);
        Assert.Equal((false, true), (GameManager.GameStarted, Part("SwitchBall_bg").Active));
    });

    [Fact]
    public void The_first_press_of_a_run_takes_the_row_away() => Device.Once(static game =>
    {
        game.OpenPath();
        Press(game, "SwitchBall");
        game.StartRolling();
        game.Step();
        Assert.Equal((true, false), (GameManager.GameStarted, Part("SwitchBall_bg").Active));
    });

    [Fact]
    public void A_hero_that_this_version_does_not_know_keeps_nothing_from_opening() => Device.Once(static game =>
    {
        // C# lets any number be cast to an enum, so a stored role can be one that the code has no
        // name for.
        BallDataModule.WornRole = (RoleKind)99;
        PrefsStore.SetValue(PrefsKey.KEY_SHEILD_BALL_TEST_THREE_DIALOG, "0");
        game.OpenPath();
        // The mark is only there if the view got through its opening despite the unknown role.
        Assert.True(Part("redpoint").Active);
    });
}
