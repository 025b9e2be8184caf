namespace Fivelane.Game;

/// <summary>Gives the gem of its widget the colour that gems have on the path of the world in question: that of the page in view, or of the run.</summary>
public sealed class WorldGem : Component
{
    const string Gem = "shard";

    static int World => GameTools.IsInMenu && Singleton<ViewManager>.Instance.GetView<LoginViewModule>(ViewNames.LoginViewModule) is { SelectedLevel: > 0 } pages
        ? pages.SelectedLevel : CurrentWorld.Num;

    protected override void OnEnable()
    {
        foreach (var sprite in Object.GetComponentsBelow<Sprite>(includeInactive: true))
            if (sprite.SpriteName == Gem) sprite.Color = MaterialManager.GemColorOf(World);
    }
}
