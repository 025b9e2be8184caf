/*
 * Checks that no world from 1 to the last lists a buffer key that level 0 lists too.
 */
namespace Fivelane.Tests;

public class PoolPlanTests
{
    [Fact]
    public void No_world_pools_what_every_world_has()
    {
        var shared = BufferManager.GetLevelBufferByLevelOnLoad(0).Keys;
        for (int world = 1; world <= WorldNumbers.Last; world++)
            Assert.Empty(BufferManager.GetLevelBufferByLevelOnLoad(world).Keys.Intersect(shared));
    }
}
