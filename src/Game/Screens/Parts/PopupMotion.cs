namespace Fivelane.Game;

/// <summary>Has a screen that popped up go the way it came.</summary>
public sealed class PopupMotion : Component
{
    bool isLeaving;

    PlayTween Player => GetComponent<PlayTween>()!;

    public void PlayShow() => Player.Play();

    /// <param name="gone">takes the screen away; it is called once, however often this is</param>
    public void PlayHide(Action gone)
    {
        if (isLeaving) return;
        isLeaving = true;
        Player.ResetOnPlay = false;
        Player.SetFinished(gone);
        Player.Play(forward: false);
    }
}
