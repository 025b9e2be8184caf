/*
 * Tests how crown spots are filled, first on a RewardDropPlacer alone and then on tiles of a laid
 * path. Both need a world whose pickupKind is 2, so the constructor changes the record of world 1
 * in the level table and Dispose sets it back to 0. The placer must be initialised and reset
 * before a run, as its ten slots are used up one by one.
 */
namespace Fivelane.Tests;

public sealed class RewardDropTests : IDisposable
{
    /// <summary>
    /// This is the shared record of the table, not a copy for the test, so a value left in it would
    /// reach whatever reads world 1 later.
    /// </summary>
    static readonly LevelTableRecord world = Singleton<TableRegistry>.Instance.GetLevelTable().GetById(1)!;

    public RewardDropTests() => SetKind(2);

    public void Dispose() => SetKind(0);

    /// <summary>The first world has none by itself.</summary>
    static void SetKind(int kind) => typeof(LevelTableRecord).GetProperty(nameof(LevelTableRecord.pickupKind))!.SetValue(world, kind);

    [Fact]
    public void Five_of_ten_crown_spots_hold_something_and_the_last_crown_waits_near_the_end()
    {
        GameManager.SetWorldNum(1, false);
        var drops = new RewardDropPlacer();
        for (int run = 0; run < 50; run++)
        {
            drops.Initialise();
            drops.ResetForRun();
            // The tuple's parts are evaluated from left to right, so NextDrop has set slot before
            // it is stored beside the drop.
            var bag = Enumerable.Range(0, 10).Select(i => (Drop: drops.NextDrop(out int slot), Slot: slot)).ToArray();
            Assert.Equal(Enumerable.Range(0, 10), bag.Select(d => d.Slot));
            Assert.Equal((3, 2, 5), (Count(RewardDropKind.CROWN), Count(RewardDropKind.BOX), Count(RewardDropKind.NOTHING)));
            // bag[8..] holds slots 8 and 9, so at least one of the last two spots has a crown.
            Assert.Contains(RewardDropKind.CROWN, bag[8..].Select(d => d.Drop));
            Assert.Equal(RewardDropKind.NOTHING, drops.NextDrop(out _)); // the bag is empty

            int Count(RewardDropKind kind) => bag.Count(d => d.Drop == kind);
        }
    }

    [Fact]
    public void A_spot_without_a_drop_is_plain_ground()
    {
        const string spots = "261,261,261,261,261";
        GameManager.SetWorldNum(1, false);
        GameManager.m_CrownRandom.Initialise();
        GameManager.m_CrownRandom.ResetForRun();
        using (var path = new TestPath(1, spots, spots, "182,1,1,1,1"))
        {
            // Row 0 is the line with 182, so the spots begin in row 1: i = 7 is row 2, column 2.
            var tiles = Enumerable.Range(0, 10).Select(i => path[1 + i / 5, i % 5]).ToArray();
            var filled = tiles.Where(t => t.HasPickup).ToArray();
            Assert.Equal(5, filled.Select(t => t.CrownIndex).Distinct().Count());
            Assert.DoesNotContain(RewardDropKind.NOTHING, filled.Select(t => GameManager.m_CrownRandom.DropAt(t.CrownIndex)));
            Assert.Empty(path.Complaints());
        }
        // The first path is gone by now. With kind 0 the same code 261 must give stars, so the
        // change has to come before the new path is built.
        SetKind(0);
        using var ordinary = new TestPath(1, spots, "182,1,1,1,1");
        Assert.All(Enumerable.Range(0, 5), c => Assert.True(ordinary[1, c].HasStar));
    }
}
