namespace Fivelane.Game;

/// <summary>Picks whole numbers from a range and avoids those it picked last. A pick may wait for its confirmation.</summary>
public class RandNext
{
    readonly bool maxExclusive;
    readonly IntRange choices;
    readonly IntBuffer recent = new(1);
    bool chosenOnce;
    int? pending;

    public RandNext(int max) : this(0, max) { }

    public RandNext(int min, int max, int? initial = null, bool maxExclusive = false)
    {
        this.maxExclusive = maxExclusive;
        choices = new(0, 0, maxExclusive); // an included maximum is left out of the length, which only shortens the memory
        Reconfigure(min, max, initial);
    }

    bool IsSingle => choices.Minimum == choices.Maximum;

    public void Reconfigure(int max) => Reconfigure(0, max);

    /// <summary>Forgets what was picked.</summary>
    public void Reconfigure(int min, int max, int? initial = null)
    {
        choices.Set(min, maxExclusive ? max - 1 : max);
        recent.Resize((choices.Length + 1) / 2);
        if (initial is { } value) MarkChosen(value);
    }

    public bool IsChoice(int value) => choices.IsWithin(value);

    /// <summary>Counts a value as picked, if it is one of the choices.</summary>
    public int MarkChosen(int value)
    {
        if (IsChoice(value) && !IsSingle) Record(value);
        return value;
    }

    public int Next(bool commit)
    {
        if (IsSingle) return choices.Minimum;
        int choice = Choose();
        Record(choice);
        // What is confirmed takes a second place: that way about a quarter of the range is remembered.
        if (commit) recent.Add(choice);
        else pending = choice;
        return choice;
    }

    public void ConfirmChoice()
    {
        if (pending is { } choice) recent.Add(choice);
        else Log.Warning("RNNT: Attempt to confirm choice when no choice has been confirmed");
        pending = null;
    }

    public override string ToString() => chosenOnce ? $"Rand choice: [{recent.Latest}{choices}{recent}]" : "Rand choice: [empty]";

    int Choose()
    {
        int choice = choices.RandomValue;
        for (int i = 0; i < choices.Length; i++, choice = choices.Next(choice))
        {
            if (!recent.Contains(choice)) return choice;
        }
        choice = choices.RandomValue;
        Log.Message($"MTUT: ERROR: UCC: randNext class was unable to choose a new next choice after {choices.Length} attempts - "
            + $"clearing buffer of previous choices({recent})and choosing {choice} instead");
        recent.Reset();
        return choice;
    }

    void Record(int value)
    {
        recent.Add(value);
        chosenOnce = true;
    }
}

/// <summary>Picks indexes below a count.</summary>
public sealed class RandNextIndex(int min, int count, int? initial = null) : RandNext(min, count, initial, true)
{
    public RandNextIndex(int count) : this(0, count) { }
}
