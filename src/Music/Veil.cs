namespace Fivelane.Music;

/// <summary>Darkens the band behind the drums in quiet sections and opens it slowly when they end.</summary>
sealed class Veil
{
    SweepFilter left, right;
    double light = -1;
    bool open = true;

    public void Run(StereoBlock band, double target)
    {
        light = light < 0 ? target : light + (target - light) * 0.012;
        bool wasOpen = open;
        if (open = light > 0.98 && target == 1) return;
        if (wasOpen)
        {
            left.Settle(band.Left[0]);
            right.Settle(band.Right[0]);
        }
        double cutoff = 300 * Math.Pow(60, light);
        left.Run(band.Left, FilterPass.Low, cutoff, 0.7);
        right.Run(band.Right, FilterPass.Low, cutoff, 0.7);
    }
}
