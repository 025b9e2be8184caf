namespace Fivelane.Game;

/// <summary>The three crowns of a world (style "crowns"). Those that were earned land one after the other, each with its sound.</summary>
public sealed class CrownRow : Component
{
    /// <summary>From one crown to the next; the style's tweens wait as long.</summary>
    const float Step = 0.4f;

    SceneTask? sounds;

    public void Show(int earned)
    {
        Silence();
        for (int i = 0; i < Transform.ChildCount; i++)
            foreach (var tween in Transform.GetChild(i).Object.GetComponentsBelow<Tween>())
            {
                tween.ResetToStart();
                if (i < earned) tween.PlayForward();
                else tween.Enabled = false;
            }
        if (UserSettings.IsSoundOn) sounds = StartTask(Sound(Math.Min(earned, Transform.ChildCount)));
    }

    /// <summary>The screen closes while crowns are still to land.</summary>
    public void Silence() => sounds?.Stop();

    IEnumerator<Wait> Sound(int count)
    {
        for (int i = 0; i < count; i++)
        {
            yield return Wait.Seconds(Step);
            Transform.GetChild(i).Object.GetComponentBelow<AudioSource>()?.Play();
        }
    }
}
