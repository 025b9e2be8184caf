namespace Fivelane.Game;

public sealed record RewardLevelGuideUI(WorldPicture bgTexture, Label Label_Level_Name, Label Label_behind, Label Label_before) : Widgets;

/// <summary>Tells where a world lies that is a reward, and leads to its page. It opens by itself for a level that has a picture for this.</summary>
public sealed class RewardLevelGuideViewModule() : View<RewardLevelGuideUI>(ViewNames.RewardLevelGuideViewModule)
{
    int guideLevel = 1;
    Texture? guideTexture;

    protected override LocalMessageType[] Events => [LocalMessageType.CC_OPEN_REWARD_LEVEL_GUIDE];

    public override void HandleEvent(UiEvent e)
    {
        guideLevel = (int)e.Payload!;
        string path = "Pack/Texture/RewardLevelGuide/RewardGuide" + guideLevel;
        guideTexture = MaterialManager.m_materialManager.IsReadCmr ? BundleLoader.Load<Texture>(path) : ResourceLoader.Load<Texture>(path);
        if (guideTexture is not null) Views.Open(GetName());
    }

    public override void OnShow()
    {
        int behind = WorldQueries.FindParentWorld(LoginDataModule.AllWorlds, guideLevel)?.m_levelNumber ?? guideLevel - 1;
        ui.bgTexture.Show(guideTexture);
        ui.Label_Level_Name.Say(LoginDataModule.NameOf(guideLevel));
        ui.Label_behind.Say(Texts.RewardWorldLies, behind);
        ui.Label_before.Say(Texts.RewardWorldFound, behind + 1);
        PrefsStore.SetSecuredValue(PrefsKey.KEY_REWARD_GUIDE.For(guideLevel), "OpenOver");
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
