namespace Fivelane.Game;

/// <summary>Balls for whoever waits without any while there is no video: how many, and how often a day.</summary>
public sealed class ResultWelfareDataModule() : DataModule(DataModuleNames.ResultWelfareDataModule)
{
    const int UsualReward = 5, RewardWithPicture = 10;

    /// <summary>What the player waits for them.</summary>
    public const float CountdownSeconds = 5;

    /// <summary>More for whoever has looked at the picture that came in between.</summary>
    public int RewardAmount { get; private set; } = UsualReward;

    readonly DayCount shows = new(PrefsKey.KEY_RESULT_WELFARE_DATE, PrefsKey.KEY_SHOW_RESULT_WELFARE_NUM,
        int.TryParse(CloudSettingKeys.GetSetting(CloudSettingNames.ResultWelfareShowNum, ""), out int most) ? most : 2);

    public bool CanShowToday => shows.AnyLeft;

    public void CountShow()
    {
        shows.CountOne();
        RewardAmount = UsualReward;
    }

    public void RaiseReward() => RewardAmount = RewardWithPicture;
}
