using System.Globalization;

namespace Fivelane.Game;

/// <summary>
/// What the prize wheel may have the game do. Its page can't reach these: the game itself draws the prize (see <see cref="PrizeWheel"/>).
/// </summary>
public static class LotteryEntries
{
    const int Video = 11;

    static LevelDataReporter Reporter => Modules.Get<LevelDataReporter>();

    extension(NativeUtils native)
    {
        /// <summary>Locks and unlocks worlds.</summary>
        public void setLevelData(string data)
        {
            Log.Message($"setLevelData----->{data}");
            Reporter.ApplyLevelData(Reporter.ParseLevelData(data));
        }

        /// <summary>Gives the player items.</summary>
        public void setAddPropNumberData(string data)
        {
            Log.Message($"setAddPropNumberData----->{data}");
            Reporter.ApplyPropNumberData(Reporter.ParsePropNumberData(data));
        }

        /// <summary>How many of an item the player has.</summary>
        public int getProp(string id) => PropUtil.getPropCount(Number(id));

        /// <summary>How many he has of each, as JSON.</summary>
        public string getProps() => Reporter.ToJson(Reporter.BuildPropSnapshot());

        /// <summary>Shows a video if the wheel asks for one. Nothing is given for it.</summary>
        public void showAd(string scene)
        {
            if (Number(scene) == Video) ADUtils.showAd(AD_SENCE.SCENCE_LOTTERY, AD_TYPE.TYPE_AD_VIDEO);
        }
    }

    static int Number(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
