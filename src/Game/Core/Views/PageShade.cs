namespace Fivelane.Game;

/// <summary>
/// Darkens the world beside a page, in a wide window. It stands still while its page slides in, and is as dark as the page is near.
/// The page's ground goes along with it, and is gone once that has left the screen: it would reach over what has come instead.
/// </summary>
public sealed class PageShade : Component
{
    /// <summary>So many times faster than the page its ground goes, from where it lies right beside the screen.</summary>
    const float Haste = 8;

    public bool GoesAlong;

    float shift = float.NaN;

    protected override void OnLateUpdate()
    {
        var middle = UiRoot.Instance!.Transform.Position;
        float now = Transform.Parent!.Position.X - middle.X;
        if (now == shift) return;
        shift = now;
        if (!GoesAlong) Transform.Position = middle with { Y = Transform.Position.Y, Z = Transform.Position.Z };
        float near = 1 - MathF.Abs(shift) / UiRoot.Unit / UiRoot.ActiveWidth;
        GetComponent<Widget>()!.Alpha = Math.Clamp(GoesAlong ? 1 + near * Haste : near, 0, 1);
    }
}
