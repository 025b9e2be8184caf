namespace Fivelane.Game;

/// <summary>The card of one ghost night: open, ready to be opened, or locked with what opens it.</summary>
public sealed record LevelSetItem(Button card, Sprite bglight, Label level_name, Label angle_label, SceneObject can_unlock, Button btn_play_now,
    Label label_level_can_unlock, SceneObject unlock, Label gems, Label percent, SceneObject @lock, Label label_level_unlock_condition,
    DiamondPrice btn_unlock_level, Label label_unlock_level) : Widgets
{
    public LevelSetEntry Night { get; set; } = null!;

    /// <param name="waited">called when the minute of a waiting night is over</param>
    public void Refresh(Action waited)
    {
        var state = LevelSetDataModule.GetEntryState(Night.levelNum);
        Root.GetComponent<WorldCard>()!.Show(Night.levelNum);
        can_unlock.SetActive(state == LevelSetState.Can_Enable);
        unlock.SetActive(state == LevelSetState.Enable);
        @lock.SetActive(state >= LevelSetState.Time_1min);
        card.Enabled = state == LevelSetState.Enable;
        int place = Night.index + 1;
        angle_label.Write(place);
        level_name.Say(state >= LevelSetState.Time_1min ? Texts.SecretNight : LoginDataModule.NameOf(Night.levelNum));
        label_level_can_unlock.Say(Texts.NightReady, place);
        if (state >= LevelSetState.Time_1min) ShowCondition(waited);
    }

    void ShowCondition(Action waited)
    {
        var next = LevelSetDataModule.GetFirstRuleLockedEntry()!;
        if (next == Night)
        {
            Explain(label_level_unlock_condition, Night, waited);
            label_unlock_level.Say(Texts.OpenOneNight, Night.index + 1);
        }
        else
        {
            if (label_level_unlock_condition.GetComponent<TweenTime>() is { } clock) clock.Enabled = false;
            label_level_unlock_condition.Say(Texts.AfterNight, next.index + 1);
            label_unlock_level.Say(Texts.OpenAllNights);
        }
    }

    /// <summary>Says what opens the next night: how long it still takes, or how far to come in the one before.</summary>
    /// <param name="onOneLine">some translations are written on two</param>
    public static void Explain(Label label, LevelSetEntry night, Action waited, bool onOneLine = false)
    {
        var state = LevelSetDataModule.GetEntryState(night.levelNum);
        if (label.GetComponent<TweenTime>() is { } old) old.Enabled = false;
        if (state == LevelSetState.Time_1min)
        {
            var clock = TweenTime.Run(label.Object, LevelSetDataModule.Waiting, waited);
            (clock.format, clock.languageID, clock.index) = (TimeFormat.LANGUAGE_MINUTE_SECOND, Texts.NightOpensIn, night.index + 1);
        }
        else
            label.Say(() =>
            {
                string rule = LanguageManager.GetText(Texts.NightByPercent);
                string text = string.Format(rule, night.index, night.index + 1, LevelSetDataModule.PercentFor(state));
                return onOneLine ? text.Replace('\n', ' ') : text;
            });
    }
}
