namespace Fivelane.Game;

public sealed class BasketballRole(RoleSetUp setUp) : SportsBallRole(setUp);
public sealed class FootBallRole(RoleSetUp setUp) : SportsBallRole(setUp);

/// <summary>A ball that is thrown or kicked: when it is hit, it flies off the path.</summary>
public abstract class SportsBallRole(RoleSetUp setUp) : CharacterRole(setUp)
{
    const float FlySpeed = 12, SpinSpeed = 900;
    static readonly Vector3 aside = new(5, 10, 0), otherSide = aside with { X = -aside.X };

    Transform? flying;
    Vector3 target;

    public override void Init()
    {
        base.Init();
        rollFactor = 2;
    }

    public override void OnDyingUpdate(DeathKind kind)
    {
        if (kind != DeathKind.COLLIDE) return;
        if (flying is null)
        {
            if ((quality == DeviceQuality.Pour ? ball.QuadGroup : ball.GeoGroup) is not { } group) return;
            flying = group;
            target = group.LocalPosition + (Ball.Position.X >= TileBoard.ColumnCount / 2f ? aside : otherSide);
        }
        flying.LocalPosition = Motion.MoveTowards(flying.LocalPosition, target, FlySpeed * Time.Delta);
        GetGeometry()?.Transform.Rotate(new Vector3(SpinSpeed * Time.Delta, 0, 0));
    }
}
