namespace Fivelane.Game;

public enum CameraState { Normal, OpenDoubleBall, CloseDoubleBall }

/// <summary>Follows the ball with the run's camera.</summary>
public sealed partial class CameraControl : Component
{
    /// <summary>Carries camera and shake; only the follow moves it.</summary>
    public static Transform mainCamGroup = new SceneObject("CameraGroup").Transform;

    /// <summary>Local position of the camera for the floor that the ball is on.</summary>
    public static Vector3 SecondFloorPos;

    public static void ShakeCamera(bool withEffect, float strength) { }
    public static void SwitchCameraState(CameraState state) { }
}
