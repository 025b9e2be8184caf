namespace Fivelane.Game;

/// <summary>Names a key on the button that it stands for (style "key"). Where there are no keys it stays away.</summary>
public sealed class KeySign : Component
{
    protected override void OnEnable() => Object.SetActive(!NativeUtils.Device.IsPlayedByFinger);
}
