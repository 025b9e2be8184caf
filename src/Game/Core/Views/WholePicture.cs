namespace Fivelane.Game;

/// <summary>Lets the ground of a page cover the whole picture, also where the page itself keeps away from edges that aren't seen well.</summary>
public sealed class WholePicture : Component
{
    protected override void OnStart() => Object.GetComponentAbove<UISafeArea>()?.Spread(this);
}
