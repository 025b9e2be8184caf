namespace Fivelane.Game;

public sealed partial class GameManager
{
    /// <summary>For the role of the ball, once there is one.</summary>
    public static void HandleProp(string name, PropState state) { }
}
