namespace Fivelane.Game;

public static partial class FrameAnim
{
    /// <summary>A row of pictures. Blank entries behind them show nothing; missing objects keep their place.</summary>
    public class Sequence : Frames
    {
        Frame[] frames = [];

        public Sequence(Component?[]? frames) : this(false, 0, 0, frames) { }
        public Sequence(bool startHidden, Component?[]? frames) : this(startHidden, 0, 0, frames) { }
        public Sequence(bool startHidden, int blanks, Component?[]? frames) : this(startHidden, 0, blanks, frames) { }
        public Sequence(int start, Component?[]? frames) : this(false, start, 0, frames) { }
        public Sequence(int start, int blanks, Component?[]? frames) : this(false, start, blanks, frames) { }

        Sequence(bool startHidden, int start, int blanks, Component?[]? parts)
        {
            if (parts is null || !Array.Exists(parts, static p => p.Exists()))
            {
                Initialise(0, -1, false);
                return;
            }
            frames = new Frame[parts.Length];
            for (int i = 0; i < parts.Length; i++) frames[i] = new Frame(((ObjectRef)parts[i]).Transform, startHidden || i != start);
            Initialise(parts.Length + Math.Max(0, blanks), start, startHidden);
        }

        /// <summary>Puts every part back where it was built and lets go of it; a new sequence takes over from here.</summary>
        public void Reset()
        {
            for (int i = 0; i < frames.Length; i++) ShowEntry(i);
            frames = [];
            GiveUp();
        }

        /// <summary>Turns all pictures like the shown one, so that the next does not jump.</summary>
        public void MatchRotation()
        {
            if (MathUtils.IsInvalidIndex(CurrentIndex, frames.Length) || !frames[CurrentIndex].FirstTransform.Exists()) return;
            var rotation = frames[CurrentIndex].LocalRotation;
            for (int i = 0; i < frames.Length; i++)
                if (i != CurrentIndex) frames[i].SetLocalRotation(rotation);
        }

        protected override void ShowEntry(int index) { if (index < frames.Length) frames[index].Show(); }
        protected override void HideEntry(int index) { if (index < frames.Length) frames[index].Hide(); }
        protected override bool IsVisibleEntry(int index) => index < frames.Length && frames[index].IsVisible;
    }

    /// <summary>The parts below a model that are named with a prefix and a number, in the order of their numbers.</summary>
    public sealed class PrefixSequence(ObjectRef root, string prefix = "state") : Sequence(TransformUtils.FindFrames(prefix, root));
}
