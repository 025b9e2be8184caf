namespace Fivelane.Game;

/// <summary>
/// Rims and burning edges flare up with the beat and then fade. Beats lie on rows of the path, as the music's do, so both stay together.
/// </summary>
public sealed class BeatLight : Component
{
    public float Low = 0.86f, High = 1.12f;

    protected override void OnLateUpdate()
    {
        if (Ball.Present is not { IsWaiting: false }) return;
        float sinceBeat = MathUtils.Wrap(Ball.Position.Y - WorldCourse.StartRow, LevelDesigner.BeatLength) / LevelDesigner.BeatLength;
        SceneSettings.RimLight = Motion.Mix(High, Low, Easing.Power(sinceBeat, easeIn: false, easeOut: true, 2));
    }

    protected override void OnDisable() => SceneSettings.RimLight = 1;
}
