namespace Fivelane.Game;

public static partial class FrameAnim
{
    /// <summary>
    /// One picture: an object or a group of them, shown and hidden together. It remembers its state itself,
    /// so keep it in a field or an array and don't copy it.
    /// </summary>
    public struct Frame
    {
        readonly Transform? single;
        readonly Transform?[]? group;

        public Frame(Transform? transform, bool hidden = false)
        {
            single = transform;
            if (hidden) Hide();
        }

        public Frame(Transform?[] transforms, bool hidden = false)
        {
            group = transforms;
            if (hidden) Hide();
        }

        public bool IsHidden { get; private set; }
        public readonly bool IsShown => !IsHidden;
        public readonly Transform? FirstTransform => group is { Length: > 0 } ? group[0] : single;
        public readonly Quaternion LocalRotation => FirstTransform.OrNull()?.LocalRotation ?? Quaternion.Identity;

        /// <summary>Shown, and seen by a camera.</summary>
        public readonly bool IsVisible
        {
            get
            {
                if (IsHidden) return false;
                foreach (var t in group ?? [])
                    if (IsSeen(t)) return true;
                return IsSeen(single);
            }
        }

        public void Show() => SetHidden(false);
        public void Hide() => SetHidden(true);

        public readonly void SetLocalRotation(Quaternion rotation)
        {
            if (single.Exists()) single.LocalRotation = rotation;
            foreach (var t in group ?? [])
                if (t.Exists()) t.LocalRotation = rotation;
        }

        void SetHidden(bool hidden)
        {
            if (IsHidden == hidden) return;
            IsHidden = hidden;
            FrameAnim.Hide(single, hidden);
            foreach (var t in group ?? []) FrameAnim.Hide(t, hidden);
        }

        static bool IsSeen(Transform? t) => t.Exists() && t.GetComponent<Renderer>() is { IsVisible: true };
    }
}
