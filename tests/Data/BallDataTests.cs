/*
 * Follows roles through their trials: who owns them, which one is worn and which one a run is
 * played with. The tests act by sending the events for changing a ball and recording a trial, then
 * read the result from BallDataModule. The game is opened before any event is sent.
 */
namespace Fivelane.Tests;

public class BallDataTests
{
    [Fact]
    public void A_role_may_be_tried_until_its_trials_are_used_up() => Device.Once(static game =>
    {
        game.OpenMenu();
        const RoleKind role = RoleKind.MummyBall;
        var events = Singleton<EventCenter>.Instance;
        Assert.Equal((RoleOwnership.OWN, RoleOwnership.CAN_TEST),
            (BallDataModule.GetOwnership(RoleKind.DefaultBall), BallDataModule.GetOwnership(role)));
        Assert.Equal((true, RoleKind.ShieldBall), BallDataModule.FindTrialRole());

        events.Dispatch(LocalMessageType.CC_CHANGE_BALL, role);
        // While a role on trial is worn, no further one is proposed, though ShieldBall was a
        // moment ago.
        Assert.Equal((false, role), (BallDataModule.FindTrialRole().Found, BallDataModule.WornRole));
        // The check stands before each recording, so the role is still worn with two trials used;
        // the third takes it off and ends its right to be tried.
        for (int trial = 1; trial <= 3; trial++)
        {
            Assert.Equal((role, RoleOwnership.CAN_TEST), (BallDataModule.WornRole, BallDataModule.GetOwnership(role)));
            events.Dispatch(LocalMessageType.CC_RECORD_TEST_BALL, role);
        }
        Assert.Equal((RoleKind.DefaultBall, RoleOwnership.NOT_TEST_MERGE), (BallDataModule.WornRole, BallDataModule.GetOwnership(role)));
    });

    [Theory]
    [InlineData(RoleKind.Basketball)]
    [InlineData(RoleKind.DefaultBall)]
    public void After_its_trials_a_role_makes_way_for_the_one_that_the_player_had_chosen(RoleKind chosen) =>
        Device.Once((int)chosen, static (game, chosen) =>
    {
        game.OpenMenu();
        // Both roles are owned in either case, so going back to DefaultBall shows that the
        // player's choice counts and not merely what he owns.
        foreach (var own in (RoleKind[])[RoleKind.ShieldBall, RoleKind.Basketball]) PropUtil.addProp(BallDataModule.ItemOf(own), 1);
        // Two trial roles are put on in a row. The way back must skip MummyBall, although its own
        // trials are unused.
        foreach (var worn in (RoleKind[])[(RoleKind)chosen, RoleKind.MummyBall, RoleKind.EyeBall])
            EventCenter.Send(LocalMessageType.CC_CHANGE_BALL, worn);
        for (int trial = 0; trial < 3; trial++) EventCenter.Send(LocalMessageType.CC_RECORD_TEST_BALL, RoleKind.EyeBall);
        Assert.Equal((RoleKind)chosen, BallDataModule.WornRole);
    });

    [Fact]
    public void The_first_run_of_a_world_is_played_with_the_role_it_features()
    {
        using var device = new Device();
        // Both starts share one device, so the second finds what the first left behind: the
        // featured Basketball is given at start 0 and DefaultBall at start 1.
        for (int start = 0; start < 2; start++)
            device.Start(start, static (game, start) =>
            {
                game.Open(new GameOptions { World = 28 });
                game.RunUntil(() => GameManager.theBall != null);
                Assert.Equal(start == 0 ? RoleKind.Basketball : RoleKind.DefaultBall, BallDataModule.RunRole);
                EventCenter.Send(LocalMessageType.CC_CHANGE_BALL, RoleKind.DefaultBall);
            });
    }
}
