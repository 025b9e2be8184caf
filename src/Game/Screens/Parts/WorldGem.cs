namespace Fivelane.Game;

/// <summary>Gives a gem the colour that it has on the path of the present world.</summary>
public sealed class WorldGem : Component
{
    protected override void OnEnable() => GetComponent<Sprite>()!.Color = MaterialManager.GemColorOf(CurrentWorld.Num);
}
