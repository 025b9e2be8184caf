using Fivelane.Levels;

namespace Fivelane.Journeys;

// Runs, and what they bring.
sealed partial class Player
{
    /// <summary>No world is as long.</summary>
    const double MostPlay = 400;

    /// <summary>What may lie over a result, with the button that takes it. The pieces of heroes lead on to the heroes.</summary>
    static readonly (string Screen, string Button)[] surprises =
    [
        (ViewNames.ReceiveUnlockLevelFragViewModule, "btn_continue"),
        (ViewNames.LevelInformationFlowViewModule, "close"),
        (ViewNames.FirstCollectFragUI, "close"),
        (ViewNames.FragPopUpViewModule, "sprite_btn"),
        (ViewNames.RoleFragCollectViewModule, "close"),
        (ViewNames.StartWelfareViewModule, "label_continue"),
    ];

    /// <summary>Steers the ball to the end of its run, with a picture every few seconds; true when it got through.</summary>
    public bool Play(Wishes wishes, Hand? skill = null, double pictureEvery = double.MaxValue)
    {
        var ball = Steer(wishes, 100, skill, pictureEvery);
        while (!GameManager.GameOver) ball.Step(GameManager.PathCentre);
        hand.Release(Input.PointerPosition);
        return FinishManager.GoalReached;
    }

    /// <summary>Steers the ball through a part of its world, in percent from the start, and leaves it there.</summary>
    public void PlayTo(int percent)
    {
        Steer(Wishes.None, percent);
        Check(!GameManager.GameOver);
        hand.Release(Input.PointerPosition);
    }

    GameBall Steer(Wishes wishes, int percent, Hand? skill = null, double pictureEvery = double.MaxValue)
    {
        int world = CurrentWorld.Num;
        WaitFor(() => Ball.Present != null && !GameManager.GameOver, "a ball to roll");
        double next = Time.Real + 1, end = Time.Real + MostPlay;
        void Watch()
        {
            Step();
            if (Time.Real > end) throw new LostException("The run does not end");
            if (Time.Real < next) return;
            next = Time.Real + pictureEvery;
            Look($"world{world}-row{Ball.RowNum}");
        }
        var level = LevelWorld.Of(world);
        var ball = GameBall.Take(Watch, hand);
        new Pilot(ball, level.Rows, level, skill ?? hand.Skill, wishes).Play((level.Rows - 1) * percent / 100);
        return ball;
    }

    /// <summary>Waits for a ball that rolls by itself.</summary>
    public void SeeRoll()
    {
        hand.Release(Input.PointerPosition); // an arrow that is held since the fall would steer
        WaitFor(static () => GameManager.GameStarted && Ball.Present != null && Input.TouchCount == 0, "a ball that rolls by itself");
    }

    /// <summary>Presses, as soon as that helps.</summary>
    public void SetRolling()
    {
        WaitFor(() => Ball.Present != null && GameInput.m_isListen, "a ball that can be set rolling");
        GameBall.Take(Step, hand);
        hand.Release(Input.PointerPosition);
    }

    /// <summary>Sets the ball rolling and leaves it to itself.</summary>
    public void LetItDie()
    {
        SetRolling();
        WaitFor(() => GameManager.GameOver, "the end of a ball that nobody steers");
    }

    /// <summary>Waits for the result of a run, and takes what the run may have brought besides.</summary>
    public void SeeResult()
    {
        WaitFor(static () => Views.IsOpen(ViewNames.ResultNormalViewModule), "a result");
        Wait(0.5);
        foreach (var (screen, button) in surprises)
        {
            if (!Views.IsInFront(screen)) continue;
            Look(screen);
            Choose(button);
            Wait(0.5);
        }
        See(ViewNames.ResultNormalViewModule);
    }

    /// <summary>Goes on from a first finish without doubling what it brings, and takes the pieces of another world that lay on the way.</summary>
    public void LeaveReward()
    {
        See(ViewNames.ResultDoubleRewardViewModule);
        Choose("btn_quit");
        TakePieces();
    }

    public void TakePieces()
    {
        See(ViewNames.ReceiveUnlockLevelFragViewModule);
        Wait(1);
        Look("world-pieces");
        Choose("btn_continue");
        PassAdvert();
    }

    /// <summary>Goes on from the picture of a world that may stand between two runs.</summary>
    public void PassAdvert()
    {
        Wait(0.5);
        if (!Views.IsInFront(ViewNames.WorldAdvertViewModule)) return; // at most every ten minutes
        Wait(0.5);
        Look("advert");
        Choose("btn_close");
    }

    /// <summary>Reads how to steer, as the game explains it after three runs.</summary>
    public void Learn()
    {
        See(ViewNames.TutorialViewModule);
        Wait(2);
        Look("tutorial");
        Choose("btn_yes");
    }
}
