namespace Fivelane.Game;

// Leaps: which kind a tile starts, how far and how high it goes, and what follows its landing.
public sealed partial class Ball
{
    /// <summary>A leap ends a little into its last row.</summary>
    const float Landing = 0.25f;
    const float PowerTurn = 7.5f;

    /// <summary>Rows and height of a leap; a powered one spreads the wings.</summary>
    readonly record struct Leap(int Rows, float Height = GameManager.JumpHeight, bool Powered = false);

    static readonly Leap[] leaps = MakeLeaps();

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
        var leap = leaps[(int)mJumpState];
        int rows = leap.Rows;
        Dress(leap);
        if (mJumpState == JumpState.TripleJump) rows = StartChainedLeap();

        if (state == BallState.Stopped) MoveVector = MoveVector with { Y = Velocity };
        jumpStartY = Position.Y;
        jumpEndY = MathF.Floor(Position.Y) + rows + Landing;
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
        if (inSuccessiveJump && ++successiveJumpIndex >= GameManager.SuccessiveJumpDistance.Length)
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
        float peak = leaps[(int)mJumpState].Height, length = jumpEndY - jumpStartY, fromMiddle = y - jumpStartY - length / 2;
        return 4 * peak / (length * length) * fromMiddle * fromMiddle - peak;
    }

    bool IsShielded => PropsShield.IsUseingShield
        || Singleton<PropManager>.Instance.IsUsing(PropNames.PropPassiveShield) || Singleton<PropManager>.Instance.IsUsing(PropNames.PropSnowManShield);

    static bool ActivateJumpTile(Tile tile)
    {
        if (tile.IsActivated) return false;
        GameManager.TileBoard.TileAt(tile.Index)?.Activate(true);
        return true;
    }

    JumpState KindOf(Tile tile)
    {
        switch (tile.TypeVal)
        {
            case TileVal.EnemySuperJumper: return JumpState.SuperJump;
            case TileVal.EnemySuperJumperFictitious: return JumpState.SuperJumperFictitious;
            case TileVal.BeanLv28BouncePlate or TileVal.BeanLv44ShootBall:
                PlaySound(SuperJumpSound);
                return JumpState.ShootBasketball;
            case TileVal.BeanJump10Tile: return JumpState.Jump10Tile;
            case TileVal.BeanLv34Jump1Tile: return JumpState.SmartJump;
            case TileVal.EnemyLv37Pan:
                PlaySound(SuperJumpSound);
                return JumpState.SuperJump;
            case var _ when tile.IsSuccessiveJump || inSuccessiveJump: return JumpState.TripleJump;
            case TileVal.BeanLv42ClownDown: return JumpState.Clown6Tile;
            case TileVal.BeanLv48Fly: return JumpState.FLY;
            default: return JumpState.Normal;
        }
    }

    /// <summary>Shows what the ball wears on this leap.</summary>
    void Dress(Leap leap)
    {
        if (mJumpState is JumpState.Normal or JumpState.SuperJump or JumpState.FLY) shootBall.Hide();
        if (leap.Powered)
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
        return GameManager.SuccessiveJumpDistance[successiveJumpIndex];
    }

    void ShowWings(bool show) => SuperJumpPowerupGroup.OrNull()?.Object.SetActive(show);

    static Leap[] MakeLeaps()
    {
        var table = new Leap[Enum.GetValues<JumpState>().Length];
        table[(int)JumpState.Normal] = table[(int)JumpState.TripleJump] = table[(int)JumpState.BackJump] = new(GameManager.JumpDistance);
        table[(int)JumpState.SmartJump] = new(GameManager.SmartJumpDistance, GameManager.SmartJumpHeight);
        table[(int)JumpState.SuperJump] = new(GameManager.SuperJumpDistance, Powered: true);
        table[(int)JumpState.SuperJumperFictitious] = new(GameManager.SuperJumperFictitiousDistance, Powered: true);
        table[(int)JumpState.ShootBasketball] = new(GameManager.SuperJumpDistance, GameManager.ShootBasketballJumpHeight);
        table[(int)JumpState.Jump10Tile] = new(GameManager.SuperJumper10Tile, Powered: true);
        table[(int)JumpState.Clown6Tile] = new(6, 2.5f, Powered: true);
        table[(int)JumpState.FLY] = new(36, Powered: true);
        return table;
    }
}
