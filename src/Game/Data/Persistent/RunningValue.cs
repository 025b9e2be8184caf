using System.Globalization;

namespace Fivelane.Game;

/// <summary>The stored average of all samples ever added, kept as their sum and their number.</summary>
public sealed class RunningValue(string key, string name = "", string owner = "", int initialSum = 0, int initialCount = 0)
    : PersistantValue(key, name, owner)
{
    readonly PersistantInt sum = new(key + "Sum", (name == "" ? key : name) + "'s Sum", owner, initialSum);
    readonly PersistantInt count = new(key + "Count", (name == "" ? key : name) + "'s Count", owner, initialCount);

    public int GetSum() => sum.Get();
    public int GetSampleCount() => count.Get();

    public void AddSample(int value, int weight = 1)
    {
        sum.Increment(value);
        count.Increment(weight);
    }

    /// <summary>Back to the sum and number it began with.</summary>
    public void Clear()
    {
        sum.Set(initialSum);
        count.Set(initialCount);
    }

    /// <summary>0 without samples.</summary>
    public float GetAverage()
    {
        if (count.Get() != 0) return sum.AsFloat() / count.AsFloat();
        if (sum.Get() == 0) return 0;
        EngineLog.Error("PSRV: ERROR: Error in Persistant.RunningValue.GetAverage - "
            + $"somehow count had a value of 0, while sum had a value of {sum}.  "
            + "Recheck logic to see how this could have happened.  Returning max-float-value average");
        return float.MaxValue;
    }

    public int AverageAsInt() => (int)GetAverage();
    public string AverageText(string format = "0.0") => GetAverage().ToString(format, CultureInfo.InvariantCulture);

    // The two numbers load and store themselves.
    protected override void WriteToStore() { }
    protected override bool LoadFromStore() => true;
}
