namespace Fivelane.Game;

// Where it is kept how often the prize wheel was turned, and on which day.
public sealed partial class NativeUtils
{
    public const string lotteryCountKey = "wheel_times", lotteryDataKey = "wheel_date";
}
