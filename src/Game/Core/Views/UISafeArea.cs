namespace Fivelane.Game;

/// <summary>Fits all screens below it into the part of the display that is seen well, however that changes.</summary>
public sealed class UISafeArea : Component
{
    GuiArea fitted;

    protected override void OnLateUpdate()
    {
        var safe = NativeUtils.Instance.SafeArea;
        if (safe == fitted) return;
        fitted = safe;
        float unit = UiRoot.ActiveHeight / Screen.Height;
        Transform.LocalScale = new Vector3(MathF.Min(safe.Width / Screen.Width, safe.Height / Screen.Height));
        Transform.LocalPosition = new Vector3(safe.Left + (safe.Width - Screen.Width) / 2, safe.Top + (safe.Height - Screen.Height) / 2, 0) * unit;
        foreach (var ground in Object.GetComponentsBelow<WholePicture>(includeInactive: true)) Spread(ground);
    }

    /// <summary>Takes back for a page's ground what was done to the page.</summary>
    internal void Spread(WholePicture ground)
    {
        ground.Transform.LocalScale = Vector3.One / Transform.LocalScale;
        ground.Transform.LocalPosition = -Transform.LocalPosition / Transform.LocalScale;
    }
}
