namespace Fivelane.Tests;

public class PoolPlanTests
{
    /// <summary>What a run may hold in memory was settled per world.</summary>
    [Theory]
    [InlineData(0, 59, 2485, 650)]
    [InlineData(1, 12, 190, 41)]
    [InlineData(9, 34, 774, 150)]
    [InlineData(53, 34, 284, 55)]
    public void Plans_keep_to_their_size(int world, int kinds, int pieces, int largest)
    {
        int[] counts = [.. BufferManager.GetLevelBufferByLevelOnLoad(world).Values.Select(p => p.Size)];
        Assert.Equal((kinds, pieces, largest), (counts.Length, counts.Sum(), counts.Max()));
    }

    [Fact]
    public void No_world_pools_what_every_world_has()
    {
        var shared = BufferManager.GetLevelBufferByLevelOnLoad(0).Keys;
        for (int world = 1; world <= 53; world++) Assert.Empty(BufferManager.GetLevelBufferByLevelOnLoad(world).Keys.Intersect(shared));
    }
}
