namespace Fivelane.Game;

/// <summary>Brings the game up, and takes over again when a run is left for the menu.</summary>
public sealed class GameLaunger : Component
{
    public void SwitchToSceneMenu() => App.RunInBackground = false;
}
