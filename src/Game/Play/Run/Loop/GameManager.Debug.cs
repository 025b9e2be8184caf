namespace Fivelane.Game;

// Buttons for testers, over a running game.
public sealed partial class GameManager
{
    const float ButtonSize = 100;

    /// <summary>Values of <see cref="sGUIShowText"/>: the ball would have died of a hit, or of a fall.</summary>
    public const int CrashText = 1, FallText = 2;

    static readonly GuiStyle loud = new() { FontSize = 100, Color = new Color(1, 0, 0) };

    /// <summary>What testers are told in large letters; 0 is nothing.</summary>
    public static int sGUIShowText;

    protected override void OnGui()
    {
        if (!DebugSettings.ChangeRole) return;
        if (Button(0, Not_Death ? "关闭不死模式" : "打开不死模式")) Not_Death = !Not_Death;
        if (Button(1, "点击立即死亡") && IsPlaying)
        {
            theBall!.Destroy(TileAdditionType.Riser);
            TriggerGameOver(false);
        }
        if (Button(2, Not_Archiving ? "关闭无限复活" : "打开无限复活")) Not_Archiving = !Not_Archiving;
        if (sGUIShowText > 0) Gui.Label(new GuiArea(200, ButtonSize, 500, 400), sGUIShowText == CrashText ? "撞死了!!!!!!" : "掉落!!!!!!", loud);
    }

    static bool Button(int place, string text) => Gui.Button(new GuiArea(200 + place * ButtonSize, 0, ButtonSize, ButtonSize), text);
}
