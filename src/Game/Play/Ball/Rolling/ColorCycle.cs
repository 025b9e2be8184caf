namespace Fivelane.Game;

/// <summary>Blinks the ball through some colours, a new one every fourth frame. Weak devices change its whole material instead.</summary>
sealed class ColorCycle(params Color[] colors)
{
    const int Frames = 4;

    int frame, next;

    public void Restart() => frame = next = 0;

    public void Step()
    {
        if (frame++ % Frames != 0) return;
        if (DeviceQualityChecker.QualityIsPour) MaterialManager.SetBallIndex(next);
        else MaterialManager.setBallColor(colors[next]);
        next = (next + 1) % colors.Length;
    }

    public static void ShowOwnColor()
    {
        if (DeviceQualityChecker.QualityIsPour) MaterialManager.SetBallIndex(MaterialManager.GetCurrentBallIndex());
        else MaterialManager.setBallColor(MaterialManager.GetCurrentBallColor());
    }
}
