namespace Fivelane.Game;

public sealed record RecommendLevelUI(Sprite sprite_light, Sprite banner, Label label_title, Label name, Sprite[] run_, SceneObject ball) : Widgets;

/// <summary>Recommends one world a day, in its own colours, and shows how many runs its gift still takes.</summary>
public sealed class RecommendLevelView() : View<RecommendLevelUI>(ViewNames.RecommendLevelViewModule)
{
    static readonly Color played = Color.Bytes(0xff, 0xc8, 0x4e);

    /// <summary>That of today; after midnight there may be another, or none yet.</summary>
    int level;

    public override void OnShow()
    {
        PrefsStore.SetFlag(PrefsKey.KEY_SHOWED_RECOMMEND_LEVEL_UI);
        level = RecommendLevelDataModule.CurrentLevel;
        if (Singleton<TableRegistry>.Instance.GetRecommendPaletteTable().GetById(level) is not { } palette)
        {
            Close();
            return;
        }
        ui.Root.GetComponent<WorldCard>()!.Show(level);
        (ui.sprite_light.Color, ui.banner.Color) = (Color.Parse(palette.lightColor), Color.Parse(palette.bannerColor));
        (ui.label_title.Color, ui.name.Color) = (Color.Parse(palette.titleColor), Color.Parse(palette.subtitleColor));
        int runs = Math.Min(RecommendLevelDataModule.Runs, ui.run_.Length);
        for (int i = 0; i < runs; i++) ui.run_[i].Color = played;
        ui.ball.SetActive(runs > 0);
        if (runs > 0) ui.ball.Transform.Position = ui.ball.Transform.Position with { X = ui.run_[runs - 1].Transform.Position.X };
    }

    [Click("btn_go")]
    void OnGoClicked()
    {
        Views.CloseAll();
        if (Views.GetView<LoginViewModule>(ViewNames.LoginViewModule) is { } pages) pages.PendingLevel = level;
        Views.Open(ViewNames.LoginViewModule);
    }

    [Click("close_pic")]
    void OnCloseClicked() => Close();
}
