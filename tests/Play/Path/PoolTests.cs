/*
 * Checks how BufferManager hands out, takes back and replaces models. Each test runs inside
 * Device.Once with a game that it opens itself, since the pools are static and depend on the world
 * that is loaded. The first two follow one ring and the set of rings, the third takes a prefab
 * away, and the last counts the frames that allocate memory.
 */
namespace Fivelane.Tests;

public class PoolTests
{
    [Fact]
    public void A_ring_takes_back_what_was_handed_out_longest_ago() => Device.Once(static game =>
    {
        game.OpenPath();
        var key = new GeoKey(PrefabType.Jump, GeoType.Normal);
        int size = BufferManager.GeoBuffers[key.GeoType].Size;
        var first = BufferManager.GetGeo(key)!;
        first.SetParent(null);
        first.Position = new Vector3(2.5f, 100, 0);
        var rider = BufferManager.GetGeo(PrefabType.Pickup, GeoType.PickupStar)!;
        rider.SetParent(first);
        // With the first model taken above, size - 1 more empty the ring without meeting it again;
        // the request after the loop wraps round to it.
        for (int i = 1; i < size; i++) Assert.NotSame(first, BufferManager.GetGeo(key));
        Assert.Same(first, BufferManager.GetGeo(key));
        // A model taken back must let go of what was hung on it: the star now has the parent
        // "_Buffered", and the jump piece is back at the holder's position although it was left at
        // height 100.
        Assert.Equal((BufferManager.HolderPosition, "_Buffered"), (first.Position, rider.Parent!.Name));
    });

    [Fact]
    public void Pools_of_a_world_come_and_go_with_it() => Device.Once(static game =>
    {
        game.OpenWorld(1);
        int first = BufferManager.GeoBuffers.Count;
        var shared = BufferManager.GeoBuffers[GeoType.TileX];
        GameManager.EndGame(2);
        game.Run(0.1);
        game.WaitForStart();
        int second = BufferManager.GeoBuffers.Count;
        // After the split only the pools planned for world 0, which the worlds share, remain; the
        // counts before it were these plus the world's own.
        BufferManager.splitBuffers();
        int every = Planned(0);
        Assert.Equal((every + Planned(1), every + Planned(2), every), (first, second, BufferManager.GeoBuffers.Count));
        Assert.Same(shared, BufferManager.GeoBuffers[GeoType.TileX]);

        static int Planned(int world) => BufferManager.GetLevelBufferByLevelOnLoad(world).Count;
    });

    [Fact]
    public void A_kind_without_a_model_is_told_and_replaced() => Device.Once(static game =>
    {
        game.OpenPath();
        using var log = new LoggedLines();
        BufferManager.Prefabs[PrefabType.Enemy].Remove(GeoType.Riser);
        var piece = BufferManager.InstantiateGeo(new GeoKey(PrefabType.Enemy, GeoType.Riser));
        Assert.StartsWith("15_O", piece.Name);
        Assert.Contains(log.Take(), l => l.Contains("Enemy.Riser"));
    });

    [Fact]
    public void Only_new_rows_and_results_cost_memory_while_the_ball_rolls() => Device.Once(static game =>
    {
        game.OpenWorld(1);
        GameManager.Not_Death = true;
        game.StartRolling();
        game.Run(10);
        int quiet = 0;
        for (int i = 0; i < 600; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            game.Step();
            if (GC.GetAllocatedBytesForCurrentThread() == before) quiet++;
        }
        // Frames that place new rows may allocate, so up to 120 of the 600 may do so; the other
        // 480 must not cost a single byte.
        Assert.InRange(quiet, 480, 600);
    });
}
