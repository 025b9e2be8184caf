namespace Fivelane.Game;

// The veil over the picture while the ball flies.
public sealed partial class GameManager
{
    const float VeilDistance = 2.5f;

    Renderer? ballFlyRenderer;

    /// <summary>Hides the veil, or shows it fitted to the view; only good devices have one.</summary>
    public static void OpenOrCloseBallFlyTx(bool close)
    {
        if (DeviceQualityChecker.GetDeviceQuality() != DeviceQuality.High || thisScript is not { mBallFlyTx: { } veil } script) return;
        script.ballFlyRenderer ??= veil.GetComponent<Renderer>();
        if (!close) script.ChangeWindowTxSize(veil);
        veil.Object.SetActive(!close);
    }

    public static void BallFlyTxAlpha(float alpha)
    {
        if (DeviceQualityChecker.GetDeviceQuality() == DeviceQuality.High) thisScript?.ballFlyRenderer?.SetFloat("_AlPha", Math.Clamp(alpha, 0, 1));
    }

    /// <summary>Covers the whole view with a small margin.</summary>
    void ChangeWindowTxSize(Transform veil)
    {
        if (m_mainCamera == null) return;
        var eye = m_mainCamera.Transform;
        var low = eye.PointToLocal(m_mainCamera.ViewportToWorld(new Vector3(0, 0, VeilDistance)));
        var high = eye.PointToLocal(m_mainCamera.ViewportToWorld(new Vector3(1, 1, VeilDistance)));
        veil.SetParent(eye);
        veil.LocalPosition = new Vector3(0, 0, VeilDistance);
        veil.LocalRotation = Quaternion.Identity;
        veil.LocalScale = new Vector3(high.X - low.X + 0.1f, high.Y - low.Y + 0.2f, 1);
    }
}
