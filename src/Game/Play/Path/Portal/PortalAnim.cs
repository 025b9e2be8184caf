namespace Fivelane.Game;

/// <summary>The portal that the ball comes out of at the start, and the one it leaves by at the end of a world.</summary>
public sealed class PortalAnim : Component
{
    const string Opening = "Portal_Anim02", Idle = "Portal_Anim03";
    const float EndPortalDrop = 0.49f, StartPortalScale = 0.75f;

    /// <summary>The part that is posed.</summary>
    public Transform? AnimTransform;
    /// <summary>Shown at the end of the world only.</summary>
    public Transform[] EndTransforms = [];
    public ClipPlayer? CommonAnim;

    bool isEndPortal, isOpening;

    public void Initialize(bool isEnd, bool animate) => ConfigurePortal(isEnd, animate);

    public void ConfigurePortal(bool isEnd, bool animateOnShow)
    {
        (isEndPortal, isOpening) = (isEnd, false);
        if (AnimTransform != null)
        {
            AnimTransform!.LocalAngles = isEnd ? Vector3.Zero : new Vector3(-90, 0, 0);
            AnimTransform.LocalPosition = isEnd ? new Vector3(0.5f, -EndPortalDrop, 0) : new Vector3(0.375f, -0.5f, 0.38f);
            AnimTransform.LocalScale = new Vector3(isEnd ? 1 : StartPortalScale);
        }
        foreach (var node in EndTransforms) node.Object.SetActive(isEnd);
        if (isEnd && animateOnShow) Play(Idle, PlayStyle.Once);
    }

    public void TryActivate() => Activate();

    /// <summary>Opens the start portal; it idles until the ball has left it.</summary>
    public void Activate()
    {
        if (!isEndPortal) StartTask(Open());
    }

    public void Deactivate()
    {
        isOpening = false;
        CommonAnim.OrNull()?.Stop();
    }

    IEnumerator<Wait> Open()
    {
        if (Play(Opening, PlayStyle.Once) is not { } opening) yield break;
        isOpening = true;
        yield return Wait.Seconds(opening.Length);
        if (isOpening) Play(Idle, PlayStyle.Loop);
        isOpening = false;
    }

    ClipState? Play(string clip, PlayStyle style)
    {
        if (CommonAnim == null) return null;
        CommonAnim.Style = style;
        CommonAnim.Play(clip);
        return CommonAnim.State(clip);
    }
}
