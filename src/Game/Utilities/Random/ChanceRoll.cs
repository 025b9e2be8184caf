namespace Fivelane.Game;

/// <summary>One chance, rolled again and again.</summary>
public sealed class ChanceRoll
{
    readonly float chance;

    /// <summary>A chance outside 0 to 1 is logged and becomes an even one.</summary>
    public ChanceRoll(float chance)
    {
        this.chance = chance;
        if (!MathUtils.IsOutsideUnit(chance)) return;
        Log.Message($"MTUT: ERROR: OOR: recieved a 'chance' with a value of {ValueText.Of(chance)} out the expected range of 0 to 1");
        this.chance = 0.5f;
    }

    public bool Roll() => RandomUtils.Chance(chance);
}
