namespace Fivelane.Game;

/// <summary>A unit of time; the factor tells how many of it make the next larger one.</summary>
public readonly record struct TimeUnit(string Name, float Factor, int Decimals = 1, int Amount = 1)
{
    public string Format(float value) => $"{value.ToString("0." + new string('0', Math.Max(1, Decimals)))} {Plural}";

    string Plural => Name.EndsWith('y') && !Name.EndsWith("day") ? Name[..^1] + "ies" : Name + "s";
}
