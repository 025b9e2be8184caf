namespace Fivelane.Game;

/// <summary>Names a key on the button that it stands for (style "key"). Nobody sees it who plays by finger.</summary>
public sealed class KeySign : Component
{
    protected override void OnEnable()
    {
        foreach (var sign in Transform.Children) sign.Object.SetActive(!NativeUtils.Device.IsPlayedByFinger);
    }
}
