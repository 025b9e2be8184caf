namespace Fivelane.Game;

public sealed record RewardLevelGuideUI(WorldPicture bgTexture, Label Label_Level_Name, Label Label_behind, Label Label_before) : Widgets;

/// <summary>Tells where a world lies that is a reward, and leads to its page. It opens by itself for a level that has a picture for this.</summary>
public sealed class RewardLevelGuideViewModule() : View<RewardLevelGuideUI>(ViewNames.RewardLevelGuideViewModule)
{
    const string Seen = "OpenOver";

    int guideLevel = 1;
    Texture? guideTexture;

    protected override LocalMessageType[] Events => [LocalMessageType.CC_OPEN_REWARD_LEVEL_GUIDE];

    /// <summary>
    /// The world is a reward that the player has neither earned nor been told of. The page of the world before it is the place to do so.
    /// </summary>
    public static bool IsDue(int level) =>
        UnlockDataModule.GetLockState(level) == LockState.UNFIFISH_lEVEL_LOCK
            && PrefsStore.GetSecuredValue(PrefsKey.KEY_REWARD_GUIDE.For(level), "") != Seen;

    public override void HandleEvent(UiEvent e)
    {
        guideLevel = (int)e.Payload!;
        string path = "Pack/Texture/RewardLevelGuide/RewardGuide" + guideLevel;
        guideTexture = MaterialManager.m_materialManager.IsReadCmr ? BundleLoader.Load<Texture>(path) : ResourceLoader.Load<Texture>(path);
        if (guideTexture is not null) Views.Open(GetName());
    }

    public override void OnShow()
    {
        // A world that is no other's child has a place of its own between two.
        int? parent = WorldQueries.FindParentWorld(LoginDataModule.AllWorlds, guideLevel)?.m_levelNumber;
        int place = LoginDataModule.PlaceOf(parent ?? guideLevel);
        ui.bgTexture.Show(guideTexture);
        ui.Label_Level_Name.Say(LoginDataModule.NameOf(guideLevel));
        ui.Label_behind.Say(Texts.RewardWorldLies, parent is null ? place - 1 : place);
        ui.Label_before.Say(Texts.RewardWorldFound, place + 1);
        PrefsStore.SetSecuredValue(PrefsKey.KEY_REWARD_GUIDE.For(guideLevel), Seen);
        PrefsStore.SetTime(PrefsKey.KEY_XIAO_KAIPING_TIME, SteadyClock.Now);
    }

    [Click("Button_guide")]
    void OnGuide()
    {
        GameTools.FocusWorldMapOnLevel(guideLevel);
        Close();
    }

    [Click("Sprite_close")]
    void OnClose() => Close();
}
