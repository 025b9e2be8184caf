namespace Fivelane.Tests;

public class DoorTests
{
    static ViewManager Views => Singleton<ViewManager>.Instance;
    static Dictionary<string, IViewModule> AllViews => Views.Keys.ToDictionary(static id => id, static id => Views.Get(id)!);

    [Fact]
    public void Every_screen_has_a_way_in() => Device.Once(static game =>
    {
        game.OpenMenu();
        Assert.Empty(Views.Keys.Except(new Doors(AllViews).Open));
    });

    /// <summary>A button that opens a screen which nobody has made does nothing, and says nothing.</summary>
    [Fact]
    public void Every_screen_is_made() => Device.Once(static game =>
    {
        game.OpenMenu();
        var screens = typeof(LoginViewModule).Assembly.GetTypes().Where(static t => !t.IsAbstract && t.IsAssignableTo(typeof(IViewModule)));
        Assert.Empty(screens.Except(AllViews.Values.Select(static v => v.GetType())).Select(static t => $"UiRegistrar doesn't make {t.Name}"));
    });

    /// <summary>Without its only door a screen is named, and so is what only it leads to.</summary>
    [Theory]
    [InlineData("AfterResult.Show", ViewNames.FragPopUpViewModule)]
    [InlineData("OfferCalendar.Show", ViewNames.PlayPackageViewModule, ViewNames.ArchivingPopViewModule)]
    [InlineData("PageHints.Show", ViewNames.RewardLevelGuideViewModule, ViewNames.DialogAllScreenTipsViewModule)]
    public void A_screen_without_a_way_in_is_found(string door, params string[] behind) => Device.Once((door, behind), static (game, v) =>
    {
        game.OpenMenu();
        Assert.Subset(Views.Keys.Except(new Doors(AllViews, v.door).Open).ToHashSet(), v.behind.ToHashSet());
    });

    /// <summary>What shows and can be pressed does something; what isn't ready yet is hidden.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_button_leads_somewhere(bool inRun) => Device.Once(inRun, static (game, inRun) =>
    {
        if (inRun) game.OpenPath();
        else game.OpenReadyMenu();
        EventCenter.Send(LocalMessageType.CC_SET_LEVEL_INFORMATION_UI_OPEN_STATE, 46); // these two have to know a world
        EventCenter.Send(LocalMessageType.CC_OPEN_UNLOCK_VIEW, 30);
        var dead = new SortedSet<string>();
        foreach (string id in Views.Keys.ToArray())
        {
            Views.Open(id);
            Views.GetView<DownLoadViewModule>(id)?.SetState(DownLoadState.FILEDAMAGE); // nobody sees it without a state
            game.Run(0.5);
            if (Views.IsOpen(id))
                dead.UnionWith(Views.GetViewRoot(id)!.GetComponentsBelow<Button>(includeInactive: false)
                    .Where(IsDead)
                    .Select(b => $"{id}: {b.Name}"));
            Views.Close(id);
        }
        Assert.Empty(dead);

        // that one hears its clicks by itself
        static bool IsDead(Button b) => !b.LeadsSomewhere && b.Object.GetComponent<LevelLogoGridItem>() is null;
    });
}
