namespace Fivelane.Game;

/// <summary>Celebrates something that the player has just got.</summary>
public interface IPresentScreen
{
    /// <summary>Shows that a world is open now, and goes on once the player has seen it.</summary>
    void ShowWorld(int level, Action goOn);
}
