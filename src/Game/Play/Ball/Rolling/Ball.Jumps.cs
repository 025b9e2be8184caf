namespace Fivelane.Game;

// Leaps: which kind a tile starts, how far and how high it goes, and what follows its landing.
public sealed partial class Ball
{
    const float PowerTurn = 7.5f;

    float jumpStartY, jumpEndY;
    bool inSuccessiveJump;

    /// <summary>Which leap of a chain comes next.</summary>
    static int successiveJumpIndex;

    /// <summary>A leap with wings, or one towards a basket, is under way.</summary>
    public bool inSuperJump { get; set; }

    /// <summary>0 where the leap began, 1 where it lands.</summary>
    public float GetJumpProgress => (Position.Y - jumpStartY) / (jumpEndY - jumpStartY);

    /// <summary>The row in which the present leap ends; 0 while there is none, as on a rocket.</summary>
    public int LandingRow => state is BallState.Jumping or BallState.SecondJumping ? (int)jumpEndY : 0;

    /// <summary>Starts a leap; each tile throws the ball once unless it is forced.</summary>
    public void Jump(Tile? tile, bool force) => TryJump(tile, force);

    bool TryJump(Tile? tile, bool force)
    {
        if (state is BallState.SecondFloorFallDown or BallState.ChangeXPos or BallState.ChangeSecondXPos) return false;
        if (tile is not null)
        {
            if (!force && !ActivateJumpTile(tile)) return false;
            if (tile.TypeVal != TileVal.BeanLv42ClownDown) tile.PlayNewSound(AudioName.Jump);
            if (tile.IsDangerous)
            {
                GameManager.KillBall(TileAdditionType.Danger, false);
                if (!IsShielded) return false;
            }
            mJumpState = KindOf(tile);
            if (tile.IsJump && !inSuccessiveJump) tile.Jump();
        }
        var leap = Leaps.Of(mJumpState);
        int rows = leap.Rows;
        Dress(leap);
        if (mJumpState == JumpState.TripleJump) rows = StartChainedLeap();

        if (state == BallState.Stopped) MoveVector = MoveVector with { Y = Velocity };
        jumpStartY = Position.Y;
        jumpEndY = MathF.Floor(Position.Y) + rows + BallRules.IdealLandingPosition;
        state = tile is { IsSecondFloor: true } ? BallState.SecondJumping : BallState.Jumping;
        m_ballBase?.OnJump(tile, inSuperJump);
        m_SnowMode.OnJumpKind(mJumpState);
        return true;
    }

    /// <summary>The leap is over: the ball lands, or is thrown again.</summary>
    public void EndJump()
    {
        if (inSuperJump)
        {
            ShowWings(false);
            shootBall.Hide();
            inSuperJump = false;
        }
        if (inSuccessiveJump && ++successiveJumpIndex >= BallRules.SuccessiveJumpDistance.Length)
        {
            successiveJumpIndex = 0;
            inSuccessiveJump = false;
            successiveJump.Hide();
        }
        var under = currentTile;
        var before = state;
        bool thrownAgain = state switch
        {
            BallState.Jumping => under is { IsSecondFloor: false } && (inSuccessiveJump || under.IsJump) && TryJump(under, false),
            BallState.SecondJumping => under is { IsSecondFloor: true, IsJump: true } && TryJump(under, false),
            _ => false,
        };
        if (!thrownAgain && state == before) // it may have died on the tile
            state = state switch
            {
                BallState.Jumping => BallState.Landing,
                BallState.SecondJumping => under is { IsSecondFloor: true } ? BallState.SecondFloorRolling : BallState.SecondFloorFallDown,
                BallState.EndingJumping => BallState.Ending,
                _ => state,
            };
        if (state is BallState.Landing or BallState.Ending) mJumpState = JumpState.Normal;
        if (state == BallState.Ending) StartGlide();
        m_ballBase?.OnLand(under);
    }

    /// <summary>Height above the ground, 0 or less, on the parabola between the two ends of the leap.</summary>
    float JumpArc(float y)
    {
        if (y > jumpEndY)
        {
            EndJump();
            return 0;
        }
        if (inSuperJump)
        {
            SuperJumpPowerupGroup.OrNull()?.Rotate(new Vector3(0, PowerTurn, 0));
            ShootBallJumpPowerupGroup.OrNull()?.Rotate(new Vector3(0, PowerTurn, 0));
        }
        if (inSuccessiveJump) SuccessiveJumpGroup.OrNull()?.Rotate(new Vector3(0, PowerTurn, 0));
        float peak = Leaps.Of(mJumpState).Height, length = jumpEndY - jumpStartY, fromMiddle = y - jumpStartY - length / 2;
        return 4 * peak / (length * length) * fromMiddle * fromMiddle - peak;
    }

    bool IsShielded => PropsShield.IsUseingShield
        || Singleton<PropManager>.Instance.IsUsing(PropNames.PropPassiveShield)
        || Singleton<PropManager>.Instance.IsUsing(PropNames.PropSnowManShield);

    static bool ActivateJumpTile(Tile tile)
    {
        if (tile.IsActivated) return false;
        TileBoard.Present.TileAt(tile.Index)?.Activate(true);
        return true;
    }

    /// <summary>In a chain, plain pads and some others throw the ball on as the chain does.</summary>
    JumpState KindOf(Tile tile)
    {
        var kind = Leaps.KindOf(tile.TypeVal);
        if (kind == JumpState.ShootBasketball || tile.TypeVal == TileVal.EnemyLv37Pan) PlaySound(SuperJumpSound);
        bool yields = kind is JumpState.Normal or JumpState.Clown6Tile or JumpState.FLY;
        return yields && (tile.IsSuccessiveJump || inSuccessiveJump) ? JumpState.TripleJump : kind;
    }

    /// <summary>Shows what the ball wears on this leap.</summary>
    void Dress(Leap leap)
    {
        if (mJumpState is JumpState.Normal or JumpState.SuperJump or JumpState.FLY) shootBall.Hide();
        if (leap.IsPowered)
        {
            ShowWings(true);
            superJump.Show();
            inSuperJump = true;
        }
        else if (mJumpState is JumpState.Normal or JumpState.SmartJump or JumpState.ShootBasketball) ShowWings(false);
        if (mJumpState == JumpState.ShootBasketball)
        {
            inSuperJump = true;
            shootBall.Show();
        }
    }

    /// <summary>One leap of a chain that goes on from whatever lies under the ball; answers its rows.</summary>
    int StartChainedLeap()
    {
        successiveJump.Show();
        inSuccessiveJump = true;
        StartSquash();
        PlaySound(SuccessiveJumperSound);
        return BallRules.SuccessiveJumpDistance[successiveJumpIndex];
    }

    void ShowWings(bool show) => SuperJumpPowerupGroup.OrNull()?.Object.SetActive(show);
}
