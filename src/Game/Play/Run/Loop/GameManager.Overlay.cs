namespace Fivelane.Game;

// The veil over the picture while the ball flies, and small duties beside the run.
public sealed partial class GameManager
{
    const float VeilDistance = 2.5f;

    Renderer? ballFlyRenderer;

    /// <summary>The next run is recorded as a video.</summary>
    public static bool IsRecording { get; private set; }
    public static void SetRecording(bool on) => IsRecording = on;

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
        if (DeviceQualityChecker.GetDeviceQuality() == DeviceQuality.High) thisScript?.ballFlyRenderer?.Override("_AlPha", Math.Clamp(alpha, 0, 1));
    }

    /// <summary>Opens the game's page in the store.</summary>
    public static void TryRateGame(bool rate)
    {
        if (rate) Browser.Open(StorePage + App.PackageId);
    }

    /// <summary>Address of a program's page, without its id.</summary>
    public static string StorePage { get; set; } = "https://fivelane.invalid/store/";

    /// <summary>There is a page to rate the game on.</summary>
    public static bool HasStorePage => !new Uri(StorePage).Host.EndsWith(".invalid");

    /// <summary>Covers the whole view with a small margin.</summary>
    void ChangeWindowTxSize(Transform veil)
    {
        if (m_mainCamera == null) return;
        var eye = m_mainCamera!.Transform;
        var low = eye.PointToLocal(m_mainCamera.ViewportToWorld(new Vector3(0, 0, VeilDistance)));
        var high = eye.PointToLocal(m_mainCamera.ViewportToWorld(new Vector3(1, 1, VeilDistance)));
        veil.SetParent(eye);
        veil.LocalPosition = new Vector3(0, 0, VeilDistance);
        veil.LocalRotation = Quaternion.Identity;
        veil.LocalScale = new Vector3(high.X - low.X + 0.1f, high.Y - low.Y + 0.2f, 1);
    }
}
