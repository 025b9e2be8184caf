namespace Fivelane.Game;

/// <summary>The plain ball. It has no power; hit, it breaks into pieces that fly on.</summary>
public sealed class DefaultBallRole(RoleSetUp setUp) : BallBase(setUp)
{
    FragmentPiece[] pieces = [];
    FrameAnim.Frame shards;

    public override void Init()
    {
        BindDisplay();
        Renderer[] renderers = ball.FragmentsGroup is { } group ? TransformUtils.GetChildrenAs<Renderer>(group) ?? [] : [];
        ball.fragments.AddRange(renderers);
        pieces = [.. renderers.Select(r => new FragmentPiece(r, MaterialKind.Ball, MaterialKind.BallInner))];
        shards = new(ball.FragmentsGroup, hidden: true);
        rollFactor = info.row.RoleParam1;
    }

    public override void OnDeath(DeathKind kind)
    {
        if (kind != DeathKind.COLLIDE) return;
        ParticleManager.Detonate(GeoType.Particles_PickupBig);
        shards.Show();
    }

    public override void OnDyingUpdate(DeathKind kind)
    {
        if (kind != DeathKind.COLLIDE) return;
        foreach (var piece in pieces) piece.Step();
    }

    public override void OnPropState(string prop, PropState state) { }
}
