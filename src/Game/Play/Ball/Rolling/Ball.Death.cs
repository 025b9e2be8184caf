namespace Fivelane.Game;

// How a ball dies, and how it glides out of a world that it has mastered.
public sealed partial class Ball
{
    const float FallSpeed = 9.8f, ExplosionPull = 25, FlyOffPull = 125;
    const float ExplosionSeconds = 5, GlowingHeat = 0.75f;

    /// <summary>A ball that was hidden by a teleport or a pipe is this far above the path.</summary>
    const float HiddenHeight = 10000, HiddenBelow = -1000;

    /// <summary>Part of the glide after which the camera stays behind.</summary>
    const float CameraLeaves = 0.75f;

    float explodeTimer, heat;
    bool isEndingWorld;
    float endDistance, endRemaining, endStartX;

    /// <summary>Singes the ball; at 1 it would burn.</summary>
    public void ApplyHeat(float amount) => heat = MathF.Max(heat, amount);

    /// <summary>The ball left the path.</summary>
    public void Fall()
    {
        MoveVector = MoveVector with { Z = FallSpeed };
        state = BallState.Falling;
        m_ballBase?.OnDeath(DeathKind.FALLING);
        MarkDead();
    }

    /// <summary>Something on the path destroyed the ball.</summary>
    public void Destroy(TileAdditionType cause)
    {
        if (IsDestroyed) return;
        state = BallState.Exploding;
        IsDestroyed = IsNotRotating = true;
        explodeTimer = ExplosionSeconds;
        if (m_ballBase is { KeepsBodyOnDeath: false }) body?.Hide();
        if (cause == TileAdditionType.Heat)
        {
            heat = MathF.Max(heat, 1);
            foreach (var piece in fragments) piece.SharedMaterial = MaterialManager.Materials[MaterialKind.BallInner];
        }
        if (cause == TileAdditionType.Crusher) MoveVector = MoveVector with { Z = -1 }; // it is squeezed out upwards
        if (heat >= GlowingHeat) ParticleManager.Detonate(GeoType.Heat);
        CameraControl.ShakeCamera(true, GameManager.BallDeathShakeForce);
        PlaySound(ExplodeSound);
        MarkDead();
        m_ballBase?.OnDeath(DeathKind.COLLIDE);
    }

    /// <summary>Through the finish line: the ball glides over so many rows into the portal.</summary>
    public void StartWorldEnd(int rows)
    {
        state = state == BallState.Jumping ? BallState.EndingJumping : BallState.Ending;
        isEndingWorld = IsImmortal = true;
        CameraControl.StartCentering();
        StopHorizontal();
        endRemaining = rows - RowPercent - 1;
        StartGlide();
    }

    /// <summary>The glide has the way that is left; after a leap over the line that is less, or none.</summary>
    void StartGlide() => (endDistance, endStartX) = (endRemaining, Position.X);

    void MarkDead()
    {
        IsDead = true;
        powerups.Hide();
        collapsingForce.Hide();
        successiveJump.Hide();
        StartFakingWorldAnimations();
        IsNotTrackable = true;
    }

    void UpdateDeadBall()
    {
        if (state is BallState.Falling or BallState.Exploding && Position.Z < HiddenBelow)
        {
            Position += new Vector3(0, 0, HiddenHeight);
            ScaleBody(Vector3.One);
        }
        switch (state)
        {
            case BallState.Exploding:
                m_ballBase?.OnDyingUpdate(DeathKind.COLLIDE);
                explodeTimer = MathF.Max(0, explodeTimer - SmoothStep);
                if (explodeTimer == 0) state = BallState.Exploded;
                MoveVector += new Vector3(0, 0, ExplosionPull * SmoothStep);
                break;
            case BallState.Falling:
                m_ballBase?.OnDyingUpdate(DeathKind.FALLING);
                break;
            case BallState.Flying:
                MoveVector += new Vector3(0, 0, FlyOffPull * SmoothStep);
                break;
        }
    }

    /// <summary>Eases towards the middle of the path; at its end the world is over.</summary>
    float GlideToCentre(float rows)
    {
        endRemaining -= rows;
        float left = endDistance > 0 ? endRemaining / endDistance : 0, centre = GameManager.WorldCenter;
        if (left > 0)
        {
            if (left <= CameraLeaves) IsNotTrackable = true;
            return centre + (endStartX - centre) * Easing.Sine(left);
        }
        state = BallState.Ended;
        ParticleManager.Detonate(GeoType.PortalEnd);
        body?.Hide();
        CameraControl.ShakeCamera(false, GameManager.BallDeathShakeForce);
        StartFakingWorldAnimations();
        IsNotTrackable = true;
        GameManager.OnWorldEnd();
        return centre;
    }
}
