namespace Fivelane.Game;

/// <summary>How strongly the glow around a ball that can't die shines, over the seconds of its protection.</summary>
public sealed class AnimationCurveForBall : Component
{
    public Curve mAnimationCurve = Curve.Polyline((0, 1), (2, 1), (2.25f, 0.2f), (2.5f, 1), (2.75f, 0.2f), (3, 0));
}
