namespace Fivelane.Game;

/// <summary>
/// What moves on the board of the tower: a floor that fills, all floors that run empty, a gift that shakes, the time until the hearts come
/// back, and the hand that points to where it goes on.
/// </summary>
public sealed partial class ClimbingTowerMono : Component
{
    /// <summary>A floor fills and runs empty in this time, and a gift shakes once in it.</summary>
    const float Seconds = 2;

    /// <summary>Between the notes that a floor fills to.</summary>
    const float NoteSeconds = 0.25f;

    const float ShakeSeconds = MathF.PI / 4, ShakeSpeed = 40, MostDegrees = 10;

    /// <summary>Called once the floor is filled.</summary>
    Action? playReward;

    float aniTime, shakeTime;
    Sprite? fillSprite;
    float fillFrom, fillTo;
    SceneObject? fillRevealObject;

    IReadOnlyList<Sprite> resetSprites = [];
    float resetLastFill;

    Transform? shakeTarget;
    TweenTime? countdown;

    /// <summary>Shows a floor filled from its foot up to a share of its height.</summary>
    public static void Draw(Sprite mask, float share) => mask.DrawRegion = new Vector4(0, 0, 1, share);

    /// <param name="reveal">shows at the end</param>
    public void PlayMaskAni(Sprite mask, float from, float to, Action finished, SceneObject? reveal = null)
    {
        (fillSprite, fillFrom, fillTo, playReward, fillRevealObject, aniTime) = (mask, from, to, finished, reveal, 0);
        Draw(mask, from);
    }

    /// <summary>The floor stays as it is, and nothing follows.</summary>
    public void StopSingleAdd() => fillSprite = null;

    /// <summary>The floors run empty, from the first on: full ones, and a last one from where it was.</summary>
    public void PlayResetAni(IReadOnlyList<Sprite> masks, float lastFill)
    {
        StopSingleAdd();
        (resetSprites, resetLastFill, aniTime) = (masks, lastFill, 0);
    }

    public void StopReset() => resetSprites = [];

    public void PlayShakeAni(Transform gift) => (shakeTarget, shakeTime) = (gift, 0);

    public void StopShake()
    {
        if (shakeTarget != null) shakeTarget.LocalRotation = Quaternion.Identity;
        shakeTarget = null;
    }

    /// <summary>Writes how long it takes until the hearts are back, and brings them then.</summary>
    public void PlayTime(Label time) =>
        countdown = TweenTime.Run(time.Object, PropUtil.HealthReturns, static () => PropUtil.health = ClimbingTowerDataModule.FullHealth);

    public void StopTime()
    {
        if (countdown != null) countdown.Enabled = false;
    }

    public void Stop()
    {
        StopShake();
        StopTime();
        StopSingleAdd();
        StopReset();
        StopHandAni();
    }

    protected override void OnUpdate()
    {
        if (fillSprite != null) Fill(fillSprite);
        if (resetSprites.Count > 0) Drain();
        if (shakeTarget != null) Shake(shakeTarget);
    }

    void Fill(Sprite mask)
    {
        int note = (int)(aniTime / NoteSeconds);
        aniTime = MathF.Min(Seconds, aniTime + Time.UnscaledDelta);
        if ((int)(aniTime / NoteSeconds) > note) UiSounds.Play("Count");
        Draw(mask, fillFrom + (fillTo - fillFrom) * aniTime / Seconds);
        if (aniTime < Seconds || !Views.IsInFront(ViewNames.ClimbingTowerViewModule)) return; // who is asked for keys answers first
        fillSprite = null;
        fillRevealObject?.SetActive(true);
        playReward?.Invoke();
    }

    void Drain()
    {
        aniTime = MathF.Min(Seconds, aniTime + Time.UnscaledDelta);
        float left = 1 - aniTime / Seconds;
        for (int i = 0; i < resetSprites.Count; i++) Draw(resetSprites[i], i < resetSprites.Count - 1 ? left : left * resetLastFill);
        if (aniTime < Seconds) return;
        StopReset();
        PlayHandAni(fromBelow: false);
    }

    void Shake(Transform gift)
    {
        shakeTime = (shakeTime + Time.UnscaledDelta) % Seconds;
        gift.LocalAngles = new Vector3(0, 0, shakeTime < ShakeSeconds ? MostDegrees * MathF.Sin(ShakeSpeed * shakeTime) : 0);
    }
}
