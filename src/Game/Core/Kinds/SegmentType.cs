namespace Fivelane.Game;

/// <summary>The kinds of segment file; the member names are part of the files' names.</summary>
public enum SegmentType
{
    Start = 0,
    End = 1,
    Level = 2,
}
