/*
 * Keeps one sequence on show out of several and steps through its pictures. Moving between
 * sequences goes through the inherited Show, Next and Hide, which call back into the three
 * overrides; moving between pictures goes straight to the present sequence. With no sequences
 * there is no present one, so the count is checked before it is looked up.
 */
namespace Fivelane.Game;

/// <summary>Several sequences of which one is shown at a time, always entered at its first picture.</summary>
public sealed class SequenceSet : FrameAnim.Frames
{
    readonly FrameAnim.Sequence[] sequences;

    public SequenceSet(FrameAnim.Sequence[]? sequences, bool startHidden = false, int start = 0, int startFrame = 0)
    {
        this.sequences = sequences ?? [];
        for (int i = 0; i < this.sequences.Length; i++)
        {
            // A start that is an index of the array leaves one sequence open at startFrame, unless
            // all begin hidden.
            if (startHidden || i != start) this.sequences[i].Hide();
            else this.sequences[i].Show(startFrame);
        }
        Initialise(this.sequences.Length, start, startHidden);
    }

    public bool IsFirstFrame => IsFrameReady("isLast") && !IsHidden && Current.IsFirst;
    public bool IsLastFrame => IsFrameReady("isLast") && !IsHidden && Current.IsLast;
    public int CurrentFrameIndex => Count > 0 ? Current.CurrentIndex : -1;

    FrameAnim.Sequence Current => sequences[CurrentIndex];

    /// <summary>Shows a picture of the present sequence; -1 means its last.</summary>
    public void ShowFrame(int index)
    {
        // An empty sequence turns -1 into -1 again, which its own Show ignores.
        if (Count > 0) Current.Show(index == -1 ? Current.Count - 1 : index);
    }

    public void ShiftFrame(int step)
    {
        if (IsFrameReady("Shiftrame")) Current.Next(step);
    }

    /// <summary>
    /// Entering at 0 overrides the picture the sequence remembered from before it was hidden.
    /// </summary>
    protected override void ShowEntry(int index) => sequences[index].Show(0);
    protected override void HideEntry(int index) => sequences[index].Hide();
    protected override bool IsVisibleEntry(int index) => sequences[index].IsVisible;

    bool IsFrameReady(string operation) => IsReady(operation, nameof(SequenceSet)) && Count > 0;
}
