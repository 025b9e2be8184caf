namespace Fivelane.Tests;

public class CollectionTests
{
    const int World = 35;

    [Theory]
    [InlineData(0, new[] { 1 }, new[] { 2 }, new[] { 3, 4, 5, 9, 10 })]
    [InlineData(2, new[] { 1, 2 }, new[] { 3, 4, 5, 9, 10 }, new[] { 6, 7, 8 })]
    [InlineData(120, new[] { 3, 4, 5, 9, 10 }, new[] { 3, 4, 5, 9, 10 }, new[] { 6, 7, 8 })]
    [InlineData(200, new[] { 6, 7, 8, 9, 10 }, new[] { 6, 7, 8, 9, 10 }, new[] { 6, 7, 8, 9, 10 })]
    public void Who_has_found_more_goes_further_for_the_next(int found, int[] first, int[] second, int[] third) => Device.Once((found, first, second, third), static (game, of) =>
    {
        PrefsStore.SetSecuredValue(PrefsKey.KEY_COLLECTION_ACTIVITY_FRAG_COUNT.For(World), of.found.ToString());
        for (int draw = 0; draw < 20; draw++)
        {
            int[] picked = CollectionLayout.Instance.PickNodeIndices(World);
            Assert.Equal(3, picked.Distinct().Count());
            Assert.True(of.first.Contains(picked[0]) && of.second.Contains(picked[1]) && of.third.Contains(picked[2]), string.Join(' ', picked));
        }
    });

    [Fact]
    public void What_the_ball_rolls_over_is_gone_after_a_restart_too()
    {
        using var device = new Device();
        device.Start(static game =>
        {
            game.OpenWorld(World);
            var things = CollectionLayout.Instance.SelectForLevel(World);
            var loader = CollectObjectLoader.Instance;
            loader.Place(things);
            Assert.Equal(-1, loader.FindNear(things[1].m_position + new Vector3(0, 0.81f, 0)));
            loader.Eat(loader.FindNear(things[1].m_position + new Vector3(0, 0.79f, 0)));
            Assert.Equal([false, true, false], things.Select(t => t.mIsEat));
            CollectionLayout.Instance.Save(World, found: 1);
        });
        device.Start(static game =>
        {
            game.OpenMenu();
            Assert.Equal((1, 1), (CollectionLayout.Instance.StoredCount(World), CollectionLayout.Instance.LoadEatenFlags(World).IndexOf(true)));
            Assert.True(CollectionLayout.Instance.SelectForLevel(World)[1].mIsEat);
        });
    }

    [Fact]
    public void Nothing_lies_on_the_path_while_the_event_is_off() => Device.Once(static game =>
    {
        game.OpenWorld(World);
        Assert.Null(Scene.Find("ParentCollectObject"));
    });
}
