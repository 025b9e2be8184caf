namespace Fivelane.Game;

// Hazards that repeat a stroke in time with the ball's progress.
public static partial class TileAnimator
{
    /// <summary>Lifts slowly, spinning, and slams down. The safe crusher's stroke comes later, so that it is up when the ball passes.</summary>
    static void AnimateCrusher(AnimatedTile it)
    {
        const float period = 12, height = 2, spinFrom = -0.25f, spinSpeed = 1000, idleSpin = 0.05f, extension = 0.2f;
        var (tile, d) = it;
        if (d > 15) return;
        float phase = CyclePhase(d, period, it.Key.animVariant.Value ? -0.6f : -0.1725f);
        float stroke = 2 * Easing.HumpAt(phase, 0.85f) - 1; // below 0 the head rests on the ground
        float lift = MathUtils.Clamp01(stroke), spin = idleSpin;
        TransformUtils.SetY(tile.AnimTransform, height * lift, local: true);
        if (stroke is >= spinFrom and <= 1)
        {
            spin = Easing.Bump((stroke - spinFrom) / (1 - spinFrom));
            if (it.SetFlag(stroke < 0) && lift <= 0)
            {
                tile.PlaySound();
                CameraShake(0.5f, d);
            }
            else foreach (var part in tile.AnimPartTransforms) TransformUtils.SetZ(part, extension * lift, local: true);
        }
        tile.AltAnimTransform.OrNull()?.Rotate(new Vector3(0, spinSpeed * spin * Time.Delta, 0));
        if (DeviceQualityChecker.QualityIsHigh && tile.ShadowTransform != null)
            tile.ShadowTransform.LocalScale = new Vector3(0.7f + 0.3f * (1 - lift));
    }

    /// <summary>Falls over from one side to the other and back, once in two beats each way.</summary>
    static void AnimateHammer(AnimatedTile it)
    {
        const float arc = 146;
        var (tile, d) = it;
        float phase = CyclePhase(d, LevelDesigner.BeatLength, it.Key.animVariant.Value ? 6 : 7) % 1;
        bool isBack = phase >= 0.5f;
        float half = 2 * (phase % 0.5f);
        float fallen = isBack ? Easing.Sine(1 - half, false, true, 3) : Easing.Sine(half, true, false, 3);
        tile.AnimTransform!.LocalAngles = new Vector3(0, 0, arc * fallen);
        if (!it.SetFlag(isBack)) return;
        tile.PlaySound();
        CameraShake(0.5f, d);
    }

    /// <summary>Turns once in a cycle, in two half turns that come to rest.</summary>
    static void AnimateSlasher(AnimatedTile it)
    {
        const float period = 4;
        var (tile, d) = it;
        bool mirrored = it.Key.animVariant.Value;
        float phase = CyclePhase(d, period, mirrored ? 1 : 0);
        if (it.SetFlag(phase is > 0.75f or < 0.25f)) tile.PlaySound();
        float angle = 360 * Easing.Steps(phase, 2);
        tile.AnimTransform!.LocalAngles = new Vector3(0, mirrored ? angle : -angle, 0);
    }

    static void SwingSpotlight(AnimatedTile it)
    {
        var (tile, d) = it;
        float phase = CyclePhase(d, 2 * LevelDesigner.BeatLength, 0);
        tile.AnimTransform!.LocalAngles = new Vector3(0, 0, 30 * Easing.SineWave(phase));
        if (d <= 15 && it.TryTrigger()) tile.SwitchAddition(false);
    }

    /// <summary>Lifts off, turns over and lands flat just before the ball; then its flaps close.</summary>
    static void FlipFloater(AnimatedTile it)
    {
        const float height = 2, openAngle = 70.45f, rock = 7.5f, smallShadow = 0.46f;
        var (tile, d) = it;
        var body = tile.AnimTransform!;
        float flip = Progress(d, 10, 3, out bool before, out bool up);
        if (before) return;
        if (!up)
        {
            float e = Easing.Sine(flip, true, true, 2);
            TransformUtils.SetZ(body, -height * e, local: true);
            body.WorldAngles = new Vector3(180 * e + 270, 0, 0);
            return;
        }
        if (it.TryTrigger())
        {
            TransformUtils.SetZ(body, -height, local: true);
            body.WorldAngles = new Vector3(90, 0, 0);
        }
        float closed = Progress(d, 2, 1, out bool waiting, out bool done);
        if (waiting) return;
        foreach (var flap in tile.AnimPartTransforms) flap.LocalAngles = new Vector3(openAngle * Easing.RiseWobble(1 - closed, 0.25f, 0.75f), 0, 0);
        body.WorldAngles = new Vector3(90 + rock * Easing.Bump(closed), 0, 0);
        if (DeviceQualityChecker.QualityIsHigh && tile.ShadowAltTransform != null)
            tile.ShadowAltTransform!.LocalScale = new Vector3(smallShadow + (1 - smallShadow) * closed);
        if (!done) return;
        it.Finish();
        tile.PlaySound();
        tile.SwitchAddition(false);
    }
}
