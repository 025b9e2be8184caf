namespace Fivelane.Game;

/// <summary>Balls for whoever waits without any while there is no video: how many, and how often a day.</summary>
public sealed class ResultWelfareDataModule() : DataModule(DataModuleNames.ResultWelfareDataModule)
{
    public const int RewardAmount = 5;

    readonly DayCount shows = new(PrefsKey.KEY_RESULT_WELFARE_DATE, PrefsKey.KEY_SHOW_RESULT_WELFARE_NUM,
        int.TryParse(CloudSettingKeys.GetSetting(CloudSettingNames.ResultWelfareShowNum, ""), out int most) ? most : 2);

    public bool CanShowToday => shows.AnyLeft;

    public void CountShow() => shows.CountOne();
}
