/*
 * Covers the totals of ScoreManager and GemsManager, the revive counts of PropArchiveRecord, the
 * bounds of FloatTriple and the checkpoints of the worlds. ScoreManager.Initialize begins a new
 * game, while currency and highscore outlast it. PropArchiveRecord is changed by messages, sent
 * through EventCenter or handed to OnEvent directly.
 */
namespace Fivelane.Tests;

public class PlayerRecordsTests
{
    [Fact]
    public void Gems_make_lives_and_score_makes_money() => Device.Once(static game =>
    {
        ScoreManager.Initialize();
        for (int i = 0; i < 5; i++) ScoreManager.AddVita(1);
        // Five vita make one life, but that one isn't enough for HasLife.
        Assert.Equal((5, 1, false), (ScoreManager.VitaAsInt, ScoreManager.LivesAsInt, ScoreManager.HasLife()));
        ScoreManager.TakeLife();
        Assert.Equal((0, 1), (ScoreManager.Vita, ScoreManager.LivesUsed));
        for (int i = 0; i < 3; i++) ScoreManager.AddScore(0.4f);
        // 3 * 0.4 is 1.2, shown as 1: the fractions are added up before they are cut, or each step
        // would count 0.
        Assert.Equal((1, 1, 1, true), (ScoreManager.Score, ScoreManager.Currency, ScoreManager.Highscore, ScoreManager.HighscoreThisGame));
        ScoreManager.TakeCurrency(30);
        ScoreManager.SetScore(7.9f);
        ScoreManager.Initialize();
        ScoreManager.SetScore(7);
        // Taking 30 from 1 left 0, and SetScore earns no money. The 7 only equals the earlier 7.9,
        // cut to 7, so it is no new highscore.
        Assert.Equal((0, 7, false), (ScoreManager.Currency, ScoreManager.Highscore, ScoreManager.HighscoreThisGame));
        GemsManager.AddGem();
        Assert.Equal((1, 1), (GemsManager.GetGemsCollected(), Prefs.GetInt("GFX")));
    });

    [Fact]
    public void Revives_are_counted_by_events_and_offers_by_the_day()
    {
        using var device = new Device();
        device.Start(static game =>
        {
            Singleton<DataModuleRegistry>.Instance.Add(new PropsDataModule());
            var record = new PropArchiveRecord();
            // A new player has 2 revives, and reading them stores nothing.
            Assert.Equal((2, 0, false), (record.PropCount, record.BuyCount, Prefs.Has("User.Props.Data.Archiving.PropCount")));
            var events = Singleton<EventCenter>.Instance;
            for (int i = 0; i < 3; i++) events.Dispatch(LocalMessageType.CC_EXPEND_REVIVEPROP);
            // Three are spent from two, and the count stops at 0.
            Assert.Equal(0, record.PropCount);
            events.Dispatch(LocalMessageType.CC_SET_REVIVEPROP, 3);
            Assert.Equal(3, record.PropCount);

            // Three revives reach the limit, and entering a level lifts it.
            for (int i = 0; i < 3; i++) record.OnEvent(new(LocalMessageType.CC_SET_REVIVEONCE));
            Assert.True(record.IsReviveUpperLimit);
            record.OnEvent(new(LocalMessageType.CC_ENTER_LEVEL));
            Assert.False(record.IsReviveUpperLimit);
            // Counts one offer, which the next session finds as "before".
            record.OnEvent(new(LocalMessageType.CC_SET_SHOWBUYREVIVEONCE));
        });
        int[] offers = device.Start(static game =>
        {
            var stats = new UserStatsDataModule();
            Singleton<DataModuleRegistry>.Instance.Add(stats);
            var record = new PropArchiveRecord();
            int before = record.BuyCount;
            stats.RefreshLoginDay(); // the first time on this day
            record.Refresh();
            int after = record.BuyCount;
            record.OnEvent(new(LocalMessageType.CC_SET_SHOWBUYREVIVEONCE));
            // The second call on the same day isn't a new day, so Refresh keeps the offer just
            // counted: 1, 0, 1.
            stats.RefreshLoginDay();
            record.Refresh();
            return (int[])[before, after, record.BuyCount];
        });
        Assert.Equal([1, 0, 1], offers);
    }

    [Fact]
    public void A_triple_has_three_numbers()
    {
        using var log = new LoggedLines();
        // Indexes run from 0 to 2, so [1] is Second. Writing [3] changes nothing and reading [-1]
        // gives -1; each costs one log line.
        var triple = new FloatTriple(1, 2, 3, true) { [1] = 5 };
        triple[3] = 7;
        Assert.Equal((5, 3, -1), (triple.Second, triple[2], triple[-1]));
        Assert.Equal(2, log.Take().Length);
    }

    [Fact]
    public void Checkpoints_stand_in_the_middle_lane_one_behind_the_other()
    {
        for (int world = 1; world <= WorldNumbers.Last; world++)
        {
            var places = ArchivingManager.GetArchivingDatasByLevelNumber(world)!.Select(c => c.m_position).ToList();
            Assert.True(
                places.Count >= 3 && places.All(p => p.X == 2.5f && p.Y > 20 && p.Y < LevelDesigner.GetWorldData(world).Length), $"World {world}");
            // Compared with a sorted copy, so Y may not fall from one checkpoint to the next.
            Assert.Equal(places.OrderBy(p => p.Y), places);
        }
        // An unknown world gives null, not an empty list.
        Assert.Null(ArchivingManager.GetArchivingDatasByLevelNumber(99));
    }
}
