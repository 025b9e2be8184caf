namespace Fivelane.Game;

/// <summary>
/// A ball in which somebody lives. It stays where it dies, so that its end is seen;
/// and each death is one run fewer for a player who only tries it.
/// </summary>
public abstract class CharacterRole(RoleSetUp setUp, FigureMoves moves = default) : BallBase(setUp)
{
    const string LeapVoice = "Leap_Voice", DeathVoice = "Death_Voice";

    /// <summary>In which a double that doesn't roll looks at the player.</summary>
    protected static readonly Vector3 turned = new(40, 180, 0);

    /// <summary>Parts of the whole model, and of the body for the device's quality.</summary>
    protected RoleParts whole { get; private set; } = null!;
    /// <inheritdoc cref="whole"/>
    protected RoleParts body { get; private set; } = null!;
    protected RoleFigure figure { get; private set; } = null!;

    /// <summary>Parts of the double, while there is one.</summary>
    protected RoleParts? twin { get; private set; }

    public override bool KeepsBodyOnDeath => true;

    public override void Init()
    {
        BindDisplay();
        whole = new(displayObject);
        body = new(GetGeometry()!);
        figure = new(moves, moves.Node is null ? null : body.Get<ClipPlayer>(moves.Node));
    }

    public override void OnUpdate(Vector3 position, BallState state, Tile? tile)
    {
        if (state is BallState.Rolling or BallState.SecondFloorRolling) figure.Roll();
        figure.Follow(state is BallState.Waiting or BallState.SecondFloorWaiting ? 0 : Ball.Velocity);
    }

    public override void OnJump(Tile? tile, bool superJump)
    {
        figure.Jump(superJump);
        whole.Say(LeapVoice);
    }

    public override void OnDeath(DeathKind kind)
    {
        if (kind == DeathKind.COLLIDE)
        {
            figure.Die();
            whole.Say(DeathVoice);
        }
        EventCenter.Send(LocalMessageType.CC_RECORD_TEST_BALL, (int)info.roleKind);
    }

    public override void OnPropState(string prop, PropState state) { }

    public override void OnCloneShown(SceneObject clone)
    {
        base.OnCloneShown(clone);
        twin = new(clone);
        if (moves.Node is not null) figure.Join(twin.Get<ClipPlayer>(moves.Node));
    }

    public override void OnCloneHidden()
    {
        base.OnCloneHidden();
        figure?.Join(null);
        twin = null;
    }

    /// <summary>Nothing is left of the body but what bursts out of it.</summary>
    protected void Burst(string effect)
    {
        GetGeometry()?.SetActive(false);
        whole.Play(effect);
    }
}
