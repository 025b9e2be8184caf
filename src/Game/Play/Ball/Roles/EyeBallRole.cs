namespace Fivelane.Game;

/// <summary>An eye that leaves a streak behind wherever it can be seen.</summary>
public sealed class EyeBallRole(RoleSetUp setUp) : CharacterRole(setUp)
{
    SceneObject? trail;

    public override void Init()
    {
        base.Init();
        rollFactor = 2;
        trail = whole.Find("Trail");
        whole.Show("dead", false);
        body.Show("level_29_yanjing_ani", false); // the one that looks about on the role screen
    }

    public override void OnUpdate(Vector3 position, BallState state, Tile? tile)
    {
        base.OnUpdate(position, state, tile);
        bool isAway = state is BallState.TeleportingStart or BallState.Teleportinging or BallState.TeleportingEnd or BallState.ChangeXPos
            or BallState.ChangeSecondXPos;
        trail?.SetActive(!isAway && !ball.IsDestroyed && ball.m_SnowMode.snowMode != SnowMode.SnowManMode);
    }

    public override void OnDeath(DeathKind kind)
    {
        base.OnDeath(kind);
        if (kind != DeathKind.COLLIDE) return;
        trail?.SetActive(false);
        Burst("dead");
    }
}
