namespace Fivelane.Game;

// Shakes, the wide view for two balls, tilt and height, and the post effects of a theme.
public sealed partial class CameraControl
{
    const int Shakes = 7;
    const float ShakeForce = 0.5f;
    const float FieldOfView = 60, WideFieldOfView = 75, ZoomSpeed = 20;
    const float BackdropScale = 41.5f, WideBackdropScale = 60.5f;

    /// <summary>How the camera looks at the path, and from where and how it looks while the ball flies.</summary>
    public static readonly Quaternion normalQuaternion = Angles.ToRotation(310, 0, 0), cinematicQuaternion = Angles.ToRotation(300, 0, 0);
    public static readonly Vector3 cinematicPosition = new(0, -1.5f, 0.5f);

    static float shakeStrength, shakeLeft, shakeOffset;

    /// <summary>What a new shake must be stronger than: the last one's strength, then the part of it that is left.</summary>
    static float shakeLevel;
    static CameraPostEffectManager? postEffectManager;

    public static CameraState mCameraState { get; private set; }

    /// <summary>Local position of the camera for the floor that the ball is on.</summary>
    public static Vector3 SecondFloorPos;

    /// <summary>How high the camera stands over its usual place; up is negative.</summary>
    public static float FloorHeight => Eye?.Transform.LocalPosition.Z ?? 0;

    /// <summary>A weak shake is lost in a stronger one. It lasts as many seconds as it is strong.</summary>
    public static void ShakeCamera(bool withEffect, float strength)
    {
        if (strength <= shakeLevel) return;
        shakeStrength = shakeLeft = shakeLevel = strength;
        if (withEffect) postEffectManager.OrNull()?.ActivateEffect();
    }

    public static void SwitchCameraState(CameraState state) => mCameraState = state;

    public static void SetFloorHeight(float height)
    {
        SecondFloorPos.Z = height;
        if (Eye is { } eye) eye.Transform.LocalPosition = SecondFloorPos;
    }

    /// <summary>0 looks as usual, 1 as on a flight.</summary>
    public static void TiltForFlight(float share)
    {
        if (Eye is not { } eye) return;
        eye.Transform.LocalRotation = Motion.Mix(normalQuaternion, cinematicQuaternion, share);
        eye.Transform.LocalPosition = Motion.Mix(Vector3.Zero, cinematicPosition, share);
    }

    public static void ResetCameraValue()
    {
        SecondFloorPos = Vector3.Zero;
        ScaleBackdrop(BackdropScale);
        if (Eye is not { } eye) return;
        eye.FieldOfView = FieldOfView;
        eye.Transform.LocalRotation = normalQuaternion;
        eye.Transform.LocalPosition = Vector3.Zero;
        eye.Transform.LocalScale = Vector3.One;
    }

    public static void TurnOnFog() => SceneSettings.Fog = true;
    public static void TurnOffFog() => SceneSettings.Fog = false;

    public static void TurnOnFilmGrainPostEffects() => PostEffects()?.TurnOnFilmGrain();
    public static void TurnOnRetroPostEffects() => PostEffects()?.TurnOnRetro();
    public static void TurnOnGreenMonitorPostEffects() => PostEffects()?.TurnOnGreenMonitor();
    public static void TurnOnColorMonitorPostEffects() => PostEffects()?.TurnOnColorMonitor();

    public static void TurnOffPostEffects()
    {
        FindPostEffects()?.TurnOff();
        TurnOnFog();
    }

    /// <summary>The pictures they make have no room for fog.</summary>
    static CameraPostEffectManager? PostEffects()
    {
        TurnOffFog();
        return FindPostEffects();
    }

    static CameraPostEffectManager? FindPostEffects() =>
        postEffectManager = postEffectManager.OrNull() ?? Eye?.GetComponent<CameraPostEffectManager>();

    static void ResetShake() => shakeStrength = shakeLeft = shakeLevel = shakeOffset = 0;

    /// <summary>True while there is a shake to show, its last frame at rest included.</summary>
    static bool AdvanceShake()
    {
        if (shakeLeft <= 0) return false;
        shakeLeft = MathF.Max(0, shakeLeft - Time.Smooth);
        shakeLevel = shakeLeft / shakeStrength;
        shakeOffset = MathF.Sin(MathF.Tau * Shakes * shakeLevel) * ShakeForce * shakeStrength;
        return true;
    }

    static void AdvanceZoom()
    {
        if (mCameraState == CameraState.Normal || Eye is not { } eye) return;
        bool opens = mCameraState == CameraState.OpenDoubleBall;
        float target = opens ? WideFieldOfView : FieldOfView;
        eye.FieldOfView = Motion.MoveTowards(eye.FieldOfView, target, ZoomSpeed * Time.Delta);
        if (Backdrop is { } backdrop) ScaleBackdrop(Motion.MoveTowards(backdrop.LocalScale.X, opens ? WideBackdropScale : BackdropScale, 1));
        if (eye.FieldOfView == target) mCameraState = CameraState.Normal;
    }

    static Transform? Backdrop => GameManager.thisScript.OrNull()?.background.OrNull();

    static void ScaleBackdrop(float scale)
    {
        if (Backdrop is { } backdrop) backdrop.LocalScale = new Vector3(scale);
    }
}
