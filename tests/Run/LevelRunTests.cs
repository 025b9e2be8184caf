using Fivelane.Levels;

namespace Fivelane.Tests.Run;

/// <summary>The game itself proves what the judge of levels says: a careful player reaches the end with everything in the bag.</summary>
public class LevelRunTests
{
    [Theory]
    [InlineData(1, 83)]
    [InlineData(5, 149)]
    [InlineData(4, 128)]
    public void A_careful_player_masters_the_world(int number, int seconds)
    {
        using var device = new Device();
        device.Start((number, seconds), static (game, world) =>
        {
            var level = LevelReader.Read(File.ReadAllText(Path.Combine(LevelFolders.Worlds, $"Level{world.number}.txt")), []);
            var track = new Pilot(level, LevelWorld.Of(world.number), Hand.Steady, Wishes.Everything).Play(level.Rows.Count - 1).Track;
            game.OpenWorld(world.number);
            game.StartRolling();
            for (int at = 0; !GameManager.GameOver && Ball.Position.Y < level.Rows.Count; game.Step())
            {
                while (at < track.Count - 7 && track[at].Y < Ball.Position.Y) at++;
                // The ball goes four times its distance to the finger in a second, so the finger points further than the way.
                game.MoveTo(Finger(Ball.Position.X + (track[at + 6].X - Ball.Position.X) * 2.5f), Screen.Height / 3f);
            }
            Assert.False(GameManager.GameOver, $"The ball died at {Ball.Position}");
            Assert.Equal((20, 3), (GameManager.GemsThisGame, GameManager.CrownsThisGame));
            Assert.Equal(world.seconds, GameManager.PlayTime, 1f);
        });
    }

    /// <summary>Where on the screen a finger asks for a place across the lanes.</summary>
    static float Finger(float x) => ((x / TileBoard.ColumnCount * 2 - 1) / 1.3f + 1) / 2 * Screen.Width;
}
