namespace Fivelane.Game;

/// <summary>Makes every data module and screen, once, and knows the states of the program.</summary>
public sealed class UiRegistrar : EventHandlerRegistry
{
    public UiRegistrar() => Register(new GameplayModule());

    public void Init()
    {
        var modules = Singleton<DataModuleRegistry>.Instance;
        // Modules hear an event in this order.
        modules.Add(new UserStatsDataModule());
        modules.Add(new PropsDataModule());
        modules.Add(new PlayPackageDataModule());
        modules.Add(new BuyDiamondDataModule());
        modules.Add(new BallDataModule());
        modules.Add(new RoleFragCollectDataModule());
        modules.Add(new LoginDataModule());
        modules.Add(new ResultDataModule());

        var views = Singleton<ViewManager>.Instance;
        views.Register(new SettingViewModule());
        views.Register(new DialogViewModule());
        views.Register(new ResultView());
        views.Register(new ExperienceRuleViewModule());
    }
}
