namespace Fivelane.Game;

public sealed partial class GameManager
{
    /// <summary>The row the ball is on.</summary>
    public static int BallRowNum { get; internal set; }
}
