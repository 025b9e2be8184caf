namespace Fivelane.Game;

// Buttons for testers, over a running game.
public sealed partial class GameManager
{
    const float ButtonSize = 100;

    protected override void OnGui()
    {
        if (!DebugSettings.ShowRunPanel) return;
        if (Button(0, Not_Death ? "关闭不死模式" : "打开不死模式")) Not_Death = !Not_Death;
        if (Button(1, "点击立即死亡") && IsPlaying)
        {
            theBall!.Destroy(TileAdditionType.Riser);
            TriggerGameOver(false);
        }
        if (Button(2, Not_Archiving ? "关闭无限复活" : "打开无限复活")) Not_Archiving = !Not_Archiving;
    }

    static bool Button(int place, string text) => Gui.Button(new GuiArea(200 + place * ButtonSize, 0, ButtonSize, ButtonSize), text);
}
