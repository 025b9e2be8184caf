namespace Fivelane.Game;

// Lights, glows and companions around the ball. Weak devices go without the heavy ones.
public sealed partial class Ball
{
    readonly GiftCarrier gift = new();

    public void ShowShield()
    {
        SetActive(ShieldQuad, true);
        TransformUtils.Show(ShieldQuad);
    }

    public void HideShield()
    {
        SetActive(ShieldQuad, false);
        TransformUtils.Hide(ShieldQuad);
    }

    public void ShowShockWave()
    {
        if (qualityLevel != DeviceQuality.Pour) ShockWave.OrNull()?.Play();
    }

    public void ShowCollapsingForce()
    {
        if (qualityLevel == DeviceQuality.Pour) return;
        SetActive(CollapsingForceGroup, true);
        collapsingForce.Show();
    }

    public void HideCollapsingForce()
    {
        if (qualityLevel == DeviceQuality.Pour) return;
        SetActive(CollapsingForceGroup, false);
        collapsingForce.Hide();
    }

    /// <summary>The sign that left and right are exchanged.</summary>
    public void ShowXunYunEffects(bool show) => SetActive(XunYunGroup, show);

    public void ShowReviveEffect(bool show)
    {
        SetActive(ReviveGroup, show);
        if (show) reviveSparks.OrNull()?.Play();
    }

    public void ShowInvincibleEffect(bool show) => SetActive(InvincibleGroup, show);

    /// <summary>The glow, so many seconds after it began.</summary>
    public void ShowInvincibleBreathe(float seconds)
    {
        if (breath != null) invincibleGlow?.SetFloat("_AllPower", breath.mAnimationCurve.At(seconds));
    }

    public void ShowGift(bool show) => gift.Show(show);
}
