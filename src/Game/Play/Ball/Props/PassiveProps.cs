namespace Fivelane.Game;

public static class PropNames
{
    public const string PropPassiveShield = nameof(PropPassiveShield);
    public const string PropSnowManShield = nameof(PropSnowManShield);
    public const string PropPassiveFloating = nameof(PropPassiveFloating);
}

/// <summary>Does nothing itself: while one is armed or set off, the run spares the ball the death it is named after.</summary>
public abstract class PassiveProp(string name) : PropBase
{
    public override PropType GetPropType() => PropType.Passive;
    public override string GetName() => name;
}

public sealed class PropPassiveShield() : PassiveProp(PropNames.PropPassiveShield);
public sealed class PropSnowManShield() : PassiveProp(PropNames.PropSnowManShield);
public sealed class PropPassiveFloating() : PassiveProp(PropNames.PropPassiveFloating);
