namespace Fivelane.Game;

public sealed partial class GameHud
{
    /// <summary>The lives that gems have earned in this run. Nothing shows them at present.</summary>
    public static void SetSaves(int whole, float exact) { }
}
