namespace Fivelane.Game;

/// <summary>How the ball died: of something on the path, or beside it.</summary>
public enum DeathKind { COLLIDE, FALLING }

/// <summary>A role and its row of the ball table.</summary>
public sealed record BallRoleInfo(RoleKind roleKind, BallRow row);

/// <summary>What a role begins with; the model hangs below the ball already.</summary>
public sealed record RoleSetUp(BallRoleInfo Info, Ball Ball, DeviceQuality Quality, SceneObject Model);

/// <summary>
/// What sets one role apart from another in a run: its model and how that moves, its effects,
/// and the power it may have. The ball makes a new one at every start and tells it what happens.
/// </summary>
public abstract partial class BallBase(RoleSetUp setUp)
{
    public BallRoleInfo info { get; } = setUp.Info;
    public Ball ball { get; } = setUp.Ball;
    public DeviceQuality quality { get; } = setUp.Quality;

    /// <summary>The role's model.</summary>
    public SceneObject displayObject { get; } = setUp.Model;

    /// <summary>Once, right after the role was made.</summary>
    public abstract void Init();

    public virtual void OnStartRolling() { }

    /// <summary>Every frame before the first press.</summary>
    public virtual void OnWaitingUpdate() { }

    /// <summary>Every frame, after the ball was placed.</summary>
    public virtual void OnUpdate(Vector3 position, BallState state, Tile? tile) { }

    public virtual void OnDeath(DeathKind kind) { }

    /// <summary>Every frame while the ball explodes or falls.</summary>
    public virtual void OnDyingUpdate(DeathKind kind) { }

    public virtual void OnJump(Tile? tile, bool superJump) { }
    public virtual void OnTileEvent(Tile? tile) { }

    /// <summary>A leap is over.</summary>
    public virtual void OnLand(Tile? tile) { }

    /// <summary>The ball puts on another role.</summary>
    public virtual void Dispose()
    {
        SceneObject.Destroy(displayObject);
        DestroyClone();
    }

    /// <summary>The role can take a hit now.</summary>
    public virtual bool HasPassiveShield => false;

    /// <summary>The body stays where it dies, and the role shows how; else it vanishes and the ball moves on.</summary>
    public virtual bool KeepsBodyOnDeath => false;

    /// <summary>The role can hold the ball up now.</summary>
    public virtual bool HasPassiveFloating => false;

    public virtual void OnPause() { }
    public virtual void OnUnpause() { }

    /// <summary>A prop of the ball changed its state.</summary>
    public abstract void OnPropState(string prop, PropState state);

    public virtual void OnCloneShown(SceneObject clone) => cloneShown = true;
    public virtual void OnCloneHidden() => cloneShown = false;

    /// <summary>Hands the parts of the model to the ball by their names; the first step of every role.</summary>
    protected Dictionary<string, SceneObject> BindDisplay()
    {
        var parts = UITools.BuildChildMap(displayObject);
        ball.QuadGroup = Part("QuadGroup");
        ball.GeoGroup = Part("GeoGroup");
        ball.FragmentsGroup = Part("FragmentsGroup");
        ball.GeoQuad = Part("BallQuad");
        ball.GeoLowPoly = Part("BallGeo_LowPoly");
        ball.GeoHighPoly = Part("BallGeo_HighPoly");
        return parts;

        Transform? Part(string name) => parts.GetValueOrDefault(name)?.Transform;
    }
}
