namespace Fivelane.Game;

/// <summary>A snowman's head. What is left of it is snow, and a carrot.</summary>
public sealed class SnowBallRole(RoleSetUp setUp) : CharacterRole(setUp)
{
    public override void Init()
    {
        base.Init();
        rollFactor = 2;
        whole.Show("Tx_Dead", false);
    }

    public override void OnDeath(DeathKind kind)
    {
        base.OnDeath(kind);
        if (kind == DeathKind.COLLIDE) Burst("Tx_Dead");
    }

    public override void OnCloneShown(SceneObject clone)
    {
        base.OnCloneShown(clone);
        clone.Transform.LocalScale = new Vector3(0.75f);
    }
}
