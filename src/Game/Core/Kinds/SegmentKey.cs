namespace Fivelane.Game;

/// <summary>Names a layer of a segment file: its kind and its difficulty.</summary>
public readonly record struct SegmentKey(SegmentType Type, int Index)
{
    /// <summary>"LevelB" for a level of difficulty 1.</summary>
    public override string ToString() => Type + LetterOf(Index);

    /// <summary>The number's letter, "MIN" below A and "MAX" beyond Z.</summary>
    public static string LetterOf(int number) => number switch { < 0 => "MIN", > 25 => "MAX", _ => ((char)('A' + number)).ToString() };
}
