namespace Fivelane.Game;

/// <summary>Keeps a flat picture turned to the camera, whatever its parents do.</summary>
public sealed class FacesCamera : Component
{
    protected override void OnLateUpdate()
    {
        if (Camera.Main is { } camera) Transform.Rotation = camera.Transform.Rotation;
    }
}
