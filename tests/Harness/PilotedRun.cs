using Fivelane.Levels;

namespace Fivelane.Tests;

/// <summary>Worlds of the real game in the hands of the pilot that judges the levels.</summary>
static class PilotedRun
{
    /// <summary>Plays a world to its end, or to the ball's; one after the other if asked again.</summary>
    /// <param name="frame">Lets a frame pass, in place of the game's plain step.</param>
    public static Flight Pilot(this TestGame game, int world, Wishes wishes, Action? frame = null)
    {
        if (GameManager.theBall == null) game.Open(new GameOptions { World = world });
        return GamePilot.Play(world, wishes, frame ?? (() => game.Step()));
    }
}
