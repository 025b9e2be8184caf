namespace Fivelane.Game;

/// <summary>
/// Darkens the world beside a page, in a wide window. It stands still while its page slides in, and is as dark as the page is near.
/// </summary>
public sealed class PageShade : Component
{
    float shift = float.NaN;

    protected override void OnLateUpdate()
    {
        var middle = UiRoot.Instance!.Transform.Position;
        float now = Transform.Parent!.Position.X - middle.X;
        if (now == shift) return;
        shift = now;
        Transform.Position = middle with { Y = Transform.Position.Y, Z = Transform.Position.Z };
        GetComponent<Widget>()!.Alpha = Math.Clamp(1 - MathF.Abs(shift) / UiRoot.Unit / UiRoot.ActiveWidth, 0, 1);
    }
}
