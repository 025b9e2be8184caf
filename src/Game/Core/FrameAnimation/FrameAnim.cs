namespace Fivelane.Game;

/// <summary>
/// Flip-book animation: the pictures of a moving part are separate objects of which one is shown at a time. There is no clock;
/// whoever owns a sequence steps it. Hidden pictures are moved away, as by <see cref="TransformUtils.Hide(ObjectRef)"/>.
/// </summary>
public static partial class FrameAnim
{
    public static void Show(ObjectRef o, bool show = true) => TransformUtils.SetVisibility(o, show);
    public static void Hide(ObjectRef o, bool hide = true) => TransformUtils.SetVisibility(o, !hide);
}
