/*
 * Lets three floats be read and written by position as well as by name; an index outside 0 to 2 is
 * logged as an error instead of throwing.
 */
namespace Fivelane.Game;

/// <summary>Three numbers, by name or by index, and a flag.</summary>
public record struct FloatTriple(float First, float Second, float Third, bool Flag)
{
    /// <summary>Stands for a missing number.</summary>
    public const float None = -1;

    public float this[int index]
    {
        readonly get
        {
            switch (index)
            {
                case 0: return First;
                case 1: return Second;
                case 2: return Third;
                // The caller gets -1 and goes on, so a stored -1 looks the same as a bad index.
                default:
                    Report(index);
                    return None;
            }
        }
        set
        {
            switch (index)
            {
                case 0: First = value; break;
                case 1: Second = value; break;
                case 2: Third = value; break;
                default: Report(index); break;
            }
        }
    }

    static void Report(int index) => EngineLog.Error(ErrorStrings.IndexOutOfRange(index, "", 0, 3));
}
