namespace Fivelane.Game;

/// <summary>Gives the gem in its widget the colour that gems have in the world in question: that of the page in view, or of the run.</summary>
public sealed class WorldGem : Component
{
    const string Gem = "shard";

    static LoginViewModule? Pages => Views.GetView<LoginViewModule>(ViewNames.LoginViewModule);
    static int World => GameTools.IsInMenu && Pages is { SelectedLevel: > 0 and var seen } ? seen : CurrentWorld.Num;

    protected override void OnEnable()
    {
        foreach (var sprite in Object.GetComponentsBelow<Sprite>(includeInactive: true))
            if (sprite.SpriteName == Gem) sprite.Color = MaterialManager.GemColorOf(World);
    }
}
