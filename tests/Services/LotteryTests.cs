/*
 * Checks the daily prize wheel and the JSON messages by which props and level locks enter and
 * leave the game. The first test starts one Device three times, so that the turn count is read
 * back from what an earlier start saved. The second feeds text to NativeUtils and reads the result
 * through PropUtil, UnlockDataModule and LevelDataReporter. OpenHome comes first in each start,
 * because the checks need an opened game.
 */
namespace Fivelane.Tests;

public class LotteryTests
{
    static LevelDataReporter Reporter => Modules.Get<LevelDataReporter>();
    static int Gems => PropUtil.getPropCount(PropUtil.ID_DIAMOND);

    static void OpenHome(TestGame game)
    {
        game.Open();
        game.RunUntil(static () => Singleton<ViewManager>.Instance.IsOpen(ViewNames.LoginViewModule));
    }

    [Fact]
    public void The_wheel_wins_once_a_day_what_stands_where_it_stops()
    {
        using var device = new Device();
        device.Start(static game =>
        {
            OpenHome(game);
            var prizes = PrizeWheel.Prizes;
            // Chances are whole percentages. PlaceOf takes a number from 0 up to, but not
            // including, 1, and both ends must hit a prize.
            Assert.Equal(100, prizes.Sum(static p => p.Chance));
            Assert.Equal((0, prizes.Length - 1), (PrizeWheel.PlaceOf(0), PrizeWheel.PlaceOf(0.999999)));
            int lots = 10_000;
            // Evenly spaced numbers replace chance: a prize with Chance 15 must get 1,500 of the
            // 10,000, give or take one where a border is rounded.
            var places = Enumerable.Range(0, lots).Select(i => PrizeWheel.PlaceOf(i / (double)lots)).CountBy(static p => p).ToDictionary();
            for (int i = 0; i < prizes.Length; i++) Assert.InRange(places[i], prizes[i].Chance * lots / 100 - 1, prizes[i].Chance * lots / 100 + 1);

            var before = prizes.Select(static p => PropUtil.getPropCount(p.Item)).ToArray();
            int place = PrizeWheel.Turn(0.5)!.Value;
            Assert.Equal(before[place] + prizes[place].Count, PropUtil.getPropCount(prizes[place].Item));
            // The tuple is evaluated from left to right, so TurnsLeft is read after the refused
            // second turn.
            Assert.Equal((null, 0), (PrizeWheel.Turn(0.5), PrizeWheel.TurnsLeft));
        });
        device.Start(static game =>
        {
            OpenHome(game);
            Assert.Equal(0, PrizeWheel.TurnsLeft);
        });
        device.Wait(TimeSpan.FromDays(1));
        device.Start(static game =>
        {
            OpenHome(game);
            Assert.Equal(1, PrizeWheel.TurnsLeft);
        });
    }

    [Fact]
    public void What_the_wheel_says_is_applied_in_order_and_what_it_cannot_say_changes_nothing() => Device.Once(static game =>
    {
        OpenHome(game);
        var native = NativeUtils.Instance;
        int before = Gems;
        // Item 12 comes twice and adds 5 + 2 = 7. The unknown id between them must not stop the
        // entry that follows.
        native.setAddPropNumberData("""{"propDatas":[{"id":12,"count":5},{"id":99999,"count":1},{"id":12,"count":2}],"scene":3}""");
        native.setAddPropNumberData("""{"propDatas":[]}""");
        native.setAddPropNumberData("null");
        Assert.Equal(before + 7, native.getProp("12"));
        Assert.Equal("JsonToPropNumberData--->{oops", Assert.Throws<FormatException>(() => native.setAddPropNumberData("{oops")).Message);
        Assert.Equal("LevelData--->", Assert.Throws<FormatException>(() => native.setLevelData("")).Message);
        Assert.Equal(before + 7, Gems);

        // The impossible level -5 stands first, to show that 52 is still unlocked after it.
        native.setLevelData("""{"levelDatas":[{"levelNumber":-5,"lockedState":2},{"levelNumber":52,"lockedState":2}]}""");
        Assert.Equal(LockState.UNLOCK, UnlockDataModule.GetLockState(52));

        var upload = Reporter.ParseLotteryUpload(Reporter.ToJson(Reporter.BuildLotteryUpload(4)));
        Assert.Equal(
            (4, WorldNumbers.Last, before + 7),
            (upload.showType, upload.levelData.levelDatas.Count, upload.propNumberData.propDatas.Single(static p => p.id == 12).count));
        Assert.Equal((int)LockState.UNLOCK, upload.levelData.levelDatas.Single(static l => l.levelNumber == 52).lockedState);
    });
}
