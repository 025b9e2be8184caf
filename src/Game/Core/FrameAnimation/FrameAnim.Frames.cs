namespace Fivelane.Game;

public static partial class FrameAnim
{
    /// <summary>A row of entries of which one is shown, or none. Without any entry every operation does nothing.</summary>
    public abstract class Frames
    {
        const string ClassName = "Frame(Sequence/SequenceSet ParentClass)";

        public int Count { get; private set; }

        /// <summary>The entry shown, or to go on from while all are hidden; -1 when there is none.</summary>
        public int CurrentIndex { get; private set; } = -1;
        public bool IsHidden { get; private set; }
        public bool IsShown => !IsHidden;
        public bool IsFirst => IsAt(0);
        public bool IsLast => IsAt(Count - 1);

        /// <summary>The shown entry is seen by a camera.</summary>
        public bool IsVisible => IsReady("isVisible") && Count > 0 && !IsHidden && IsVisibleEntry(CurrentIndex);

        /// <summary>From the end of construction until the entries are given up.</summary>
        protected bool IsInitialised { get; private set; }

        public void Show(int index)
        {
            if (!IsInitialised || Count == 0) return;
            if (MathUtils.IsInvalidIndex(index, Count))
            {
                EngineLog.Error(ErrorStrings.ValueOutOfRange(index, "Show(number)", Count - 1));
                return;
            }
            if (!IsHidden && index != CurrentIndex) HideEntry(CurrentIndex);
            Enter(index);
        }

        public void ShowFirst() => Show(0);
        public void ShowLast() => Show(Count - 1);

        /// <summary>Steps on, from the last entry to the first; a negative step goes back.</summary>
        public void Next(int step = 1)
        {
            if (!IsReady("Next") || Count == 0) return;
            if (!IsHidden) HideEntry(CurrentIndex);
            Enter(MathUtils.Wrap(CurrentIndex + step, Count));
        }

        public void Hide()
        {
            if (!IsReady("Hide") || Count == 0 || IsHidden) return;
            for (int i = 0; i < Count; i++) HideEntry(i);
            IsHidden = true;
        }

        protected abstract void ShowEntry(int index);
        protected abstract void HideEntry(int index);
        protected abstract bool IsVisibleEntry(int index);

        protected void Initialise(int count, int current, bool hidden)
        {
            IsInitialised = true;
            (Count, CurrentIndex, IsHidden) = count == 0 ? (0, -1, false) : (count, current, hidden);
        }

        protected void GiveUp()
        {
            IsInitialised = false;
            (CurrentIndex, IsHidden) = (-1, false);
        }

        protected bool IsReady(string operation, string className = ClassName)
        {
            if (!IsInitialised) EngineLog.Error(ErrorStrings.FunctionNotInitialized(operation, className));
            return IsInitialised;
        }

        bool IsAt(int index) => IsReady("isLast") && Count > 0 && !IsHidden && CurrentIndex == index;

        void Enter(int index)
        {
            ShowEntry(index);
            (CurrentIndex, IsHidden) = (index, false);
        }
    }
}
