namespace Fivelane.Game;

public sealed record AccumulateUnlockUI(WorldCard card, Label label_explain, Sprite[] run_, SceneObject[] done_, SceneObject next, Label btn_text,
    Relief btn_try, DiamondPrice btn_buy) : Widgets;

/// <summary>Stands before the world that opens on each day after some runs; diamonds open it for good.</summary>
public sealed class AccumulateUnlockView() : View<AccumulateUnlockUI>(ViewNames.AccumulateUnlockViewModule)
{
    const int World = 49;

    static readonly Color done = Color.Bytes(0xff, 0xc8, 0x4e);

    static bool IsOpenToday => UnlockDataModule.IsOpen(World);

    public override void OnShow()
    {
        ui.card.Show(World);
        ui.label_explain.Say(Texts.PlayRunsFirst, ui.run_.Length);
        for (int i = 0; i < ui.run_.Length; i++)
        {
            bool isDone = i < GameManager.EnterLevelNum;
            ui.done_[i].SetActive(isDone);
            if (isDone) (ui.run_[i].SpriteName, ui.run_[i].Color) = ("button", done);
            if (i == GameManager.EnterLevelNum) ui.next.Transform.LocalPosition = ui.run_[i].Transform.LocalPosition;
        }
        ui.next.SetActive(!IsOpenToday);
        ui.btn_try.IsSunken = !IsOpenToday;
        if (IsOpenToday) ui.btn_text.Icon = "play";
        ui.btn_buy.SellWorld(World, Play);
    }

    void Play()
    {
        Close();
        GameTools.EnterNow(World);
    }

    [Click("btn_try")]
    void OnTryButton()
    {
        if (!IsOpenToday) Views.Open(ViewNames.ExperienceRuleViewModule);
        else
        {
            Play();
            Reports.Unlock(World, UnlockStep.OpenedByRuns);
        }
    }

    [Click("close")]
    void OnCloseButton() => Close();
}
