using System.Globalization;

namespace Fivelane.Game;

/// <summary>A label whose number runs to a new value instead of jumping there.</summary>
public sealed class CountUp : Component
{
    const float BetweenSounds = 0.07f;

    static readonly Curve settling = Curve.EaseOut;

    /// <summary>How long it runs, however far.</summary>
    public float Seconds = 2;

    /// <summary>What stands around the number, such as "×{0}".</summary>
    public string Format = "{0}";

    /// <summary>Called whenever another number shows.</summary>
    public Action<int>? Changed;

    Action? finished;
    int from, to;
    float elapsed, heard;

    /// <summary>The number that shows.</summary>
    public int Value { get; private set; } = -1;

    /// <summary>Shows a number at once.</summary>
    public void Set(int value)
    {
        (from, to, elapsed, finished) = (value, value, Seconds, null);
        Write(value);
    }

    /// <summary>Runs from the number that shows to another one.</summary>
    public void RunTo(int value, Action? finished = null) => (from, to, elapsed, this.finished) = (Math.Max(0, Value), value, 0, finished);

    protected override void OnUpdate()
    {
        if (elapsed >= Seconds) return;
        elapsed = elapsed > 0 && Input.PressBegan ? Seconds : elapsed + Time.UnscaledDelta;
        int before = Value;
        Write(from + (int)MathF.Round((to - from) * settling.At(MathF.Min(1, elapsed / Seconds))));
        if (Value != before && (elapsed < heard || elapsed - heard >= BetweenSounds))
        {
            heard = elapsed;
            UiSounds.Play("Count");
        }
        if (elapsed < Seconds) return;
        var done = finished;
        finished = null;
        done?.Invoke();
    }

    void Write(int value)
    {
        if (value == Value) return;
        Value = value;
        GetComponent<Label>()!.Write(string.Format(CultureInfo.InvariantCulture, Format, value));
        Changed?.Invoke(value);
    }
}
