namespace Fivelane.Game;

/// <summary>Names a layer of a segment file: its kind and its difficulty.</summary>
public readonly record struct SegmentKey(SegmentType Type, int Index)
{
    /// <summary>"LevelB" for a level of difficulty 1.</summary>
    public override string ToString() => Type + GameManager.IntToChar(Index);
}
