/*
 * Follows the climbing tower from whole runs through the game down to its bare rules.
 * UpdateProgress records a result for the current floor and sets the pending reward, PayRewards
 * hands it over and moves a finished floor on, and Reset is what the loss of the last heart does.
 * Floor, progress and state are shared static data kept in the store, so a test that spans a
 * restart uses one Device, and the others begin with a fresh one.
 */
using Fivelane.Levels;

namespace Fivelane.Tests;

public class TowerTests
{
    /// <summary>The program is killed between a death halfway up the first floor and the reward for it.</summary>
    [Fact]
    public void Two_floors_are_climbed_with_a_death_a_reward_and_a_restart_between()
    {
        using var device = new Device();
        device.StartAndCrash(static game =>
        {
            ClimbingTowerDataModule.InTowerMode = true;
            game.OpenWorld(ClimbingTowerDataModule.CurrentFloorLevel);
            // 60 percent is past halfway, so this death leaves Reward_50 pending for the next
            // start.
            game.FallAt(60);
            game.RunUntil(() => Singleton<ViewManager>.Instance.IsOpen(ViewNames.InSituResurrectionViewModule));
            Singleton<ViewManager>.Instance.Close(ViewNames.InSituResurrectionViewModule);
            SecondChances.DeclineOnTheSpot();
            game.RunUntil(() => Singleton<ViewManager>.Instance.IsOpen(ViewNames.ResultNormalViewModule));
            Assert.Equal((4, 1, TowerState.Reward_50), (PropUtil.health, ClimbingTowerDataModule.CurrentFloor, ClimbingTowerDataModule.CurrentState));
            game.Run(1); // the disk is told a little later
        });
        device.Start(static game =>
        {
            ClimbingTowerDataModule.InTowerMode = true;
            // The reward earned before the crash is paid now: 2 fragments for half of the first
            // floor.
            Assert.Equal(2, PayAndCount(PropUtil.ID_ROLE_FRAG));
            // Floor 1 pays 5, as its halfway reward is already gone. Floor 2 is climbed in one go
            // and pays both parts, 3 and 6. Health stays at 4, because neither climb ends in a
            // death.
            foreach (var (floor, fragments) in ((int, int)[])[(1, 5), (2, 3 + 6)])
            {
                Assert.Equal((floor, 4), (ClimbingTowerDataModule.CurrentFloor, PropUtil.health));
                Assert.Null(game.Pilot(ClimbingTowerDataModule.CurrentFloorLevel, Wishes.Gems).Ball.Death);
                game.RunUntil(() => Singleton<ViewManager>.Instance.IsOpen(ViewNames.ResultNormalViewModule));
                // Paying is also what moves CurrentFloor on; without it the next round would still
                // be on the same floor.
                Assert.Equal(fragments, PayAndCount(PropUtil.ID_ROLE_FRAG));
            }
            Assert.Equal(
                (3, 0, false),
                (ClimbingTowerDataModule.CurrentFloor, ClimbingTowerDataModule.FloorProgress, ClimbingTowerDataModule.HasPendingReward));
        });
    }

    /// <summary>A run is written "level:percent", "pay" opens the reward, and "fall" is the end of the last heart.</summary>
    [Theory]
    [InlineData("1:45", 1, 45, TowerState.Play)]
    [InlineData("1:100", 1, 100, TowerState.Reward_Double)]
    [InlineData("1:60 pay 1:100", 1, 100, TowerState.Reward_100)]
    [InlineData("1:60 1:100", 1, 100, TowerState.Reward_Double)]
    [InlineData("1:100 pay", 2, 0, TowerState.Play)]
    [InlineData("1:100 pay 1:80", 2, 0, TowerState.Play)]
    [InlineData("1:100 pay 3:60 fall", 1, 0, TowerState.Play)]
    [InlineData("1:100 pay fall 1:70", 1, 70, TowerState.Play)]
    [InlineData("1:100 pay fall 1:100", 2, 0, TowerState.Play)]
    [InlineData("1:60 pay fall 1:100", 1, 100, TowerState.Reward_100)]
    public void Each_floor_pays_once_and_only_for_its_own_world(string story, int floor, int progress, TowerState state) =>
        Device.Once((story, floor, progress, (int)state), static (game, of) =>
    {
        // "1:60 pay 1:100" leaves Reward_100, since the half is already paid; without "pay" both
        // parts are due as Reward_Double. Payments outlast a fall: after "1:60 pay fall", a finish
        // brings Reward_100 again and not the double, and after "1:100 pay fall" it leads straight
        // to floor 2 with nothing to pay. A result for level 1 is ignored once floor 2 is reached.
        foreach (string step in of.story.Split(' '))
            if (step == "pay") ClimbingTowerDataModule.PayRewards();
            else if (step == "fall") ClimbingTowerDataModule.Reset();
            else ClimbingTowerDataModule.UpdateProgress(int.Parse(step.Split(':')[0]), int.Parse(step.Split(':')[1]));
        // The state was passed as a cast, for which C# infers no tuple name, so it has to be read
        // as Item4.
        Assert.Equal((of.floor, of.progress, (TowerState)of.Item4),
            (ClimbingTowerDataModule.CurrentFloor, ClimbingTowerDataModule.FloorProgress, ClimbingTowerDataModule.CurrentState));
    });

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_halted_run_is_left_without_losing_a_heart_or_the_way_up_by_key_and_by_button(bool byKey) =>
        Device.Once(byKey, static (game, byKey) =>
    {
        ClimbingTowerDataModule.InTowerMode = true;
        game.OpenWorld(ClimbingTowerDataModule.CurrentFloorLevel);
        int hearts = PropUtil.health;
        // The ball must not die on the way to halfway, or a heart would be lost for another reason
        // than leaving.
        GameManager.Not_Death = true;
        game.StartRolling();
        // Leaving after halfway must keep the reward, so the run has to get that far first; 200
        // limits the wait.
        game.RunUntil(static () => FinishManager.ProgressPercentage >= ClimbingTowerDataModule.Halfway, 200);
        game.Release(270, 320);
        game.Tap(Key.Escape);
        game.Run(0.5);
        if (byKey) game.Tap(Key.Backspace);
        else game.Tap(RunDriver.Part(ViewNames.MainViewModule, "HomeSprite"));
        game.RunUntil(static () => Scene.Find(StartScenes.MenuRoot) != null, 4);
        Assert.Equal(
            (hearts, TowerState.Reward_50, false),
            (PropUtil.health, ClimbingTowerDataModule.CurrentState, ClimbingTowerDataModule.InTowerMode));
    });

    [Fact]
    public void The_top_is_not_lost_with_the_last_heart() => Device.Once(static game =>
    {
        ClimbingTowerDataModule.CurrentFloor = 6;
        ClimbingTowerDataModule.UpdateProgress(ClimbingTowerDataModule.CurrentFloorLevel, 100);
        // Floor 6 is finished but PayRewards is not called before the last heart goes. The tower
        // must still count as complete and the ball be owned.
        ClimbingTowerDataModule.Reset();
        Assert.Equal((true, true), (ClimbingTowerDataModule.IsTowerComplete, PropUtil.HasBall(PropUtil.ID_KestrelBall)));
    });

    [Fact]
    public void The_tower_opens_by_itself_twice_a_day_on_two_days() => Device.Once(static game =>
    {
        PrefsStore.SetValue(PrefsKey.KEY_SHOW_LOCAL_PLUMAGE_TIME, TimeUtil.Format(Time.Now));
        var shown = new List<int>();
        for (int day = 0; day < 4; day++)
        {
            // The question is asked four times a day and must be answered yes twice. Asking uses
            // up a showing, so each call matters. The day of the stored plumage time gives 0, the
            // next two give 2 each, and the fourth gives 0.
            shown.Add(Enumerable.Range(0, 4).Count(_ => ClimbingTowerDataModule.ShouldAutoShow()));
            game.Clock.Advance(24 * 60 * 60);
        }
        Assert.Equal([0, 2, 2, 0], shown);
    });

    static int PayAndCount(int item)
    {
        // The difference is returned because the player may already own some of the item from
        // earlier payments.
        int before = PropUtil.getPropCount(item);
        ClimbingTowerDataModule.PayRewards();
        return PropUtil.getPropCount(item) - before;
    }
}
