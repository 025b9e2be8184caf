namespace Fivelane.Game;

/// <summary>Hears which share of a countdown is left: from 1 down to exactly 0.</summary>
public delegate void ProgressChanged(float left);

/// <summary>Counts down once, tells in each frame what is left, and is gone with the end.</summary>
public sealed class ResultWelfareCountDown : Component
{
    /// <summary>In seconds.</summary>
    public float mTotalTime;

    public ProgressChanged? changeProgressDelegate;

    float elapsed;

    protected override void OnUpdate()
    {
        float left = MathF.Max(0, 1 - elapsed / mTotalTime);
        elapsed += Time.UnscaledDelta;
        changeProgressDelegate?.Invoke(left);
        if (left == 0) SceneObject.Destroy(Object);
    }
}
