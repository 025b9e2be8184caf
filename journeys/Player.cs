using System.Diagnostics;
using System.Globalization;
using System.Threading;
using Fivelane.Levels;
using SkiaSharp;

namespace Fivelane.Journeys;

/// <summary>Somebody who sits in front of the window: looks, waits, chooses, plays, and takes pictures on the way.</summary>
sealed class Player
{
    const double Frame = 1 / 60d;

    /// <summary>Seconds after which a player believes that nothing will come any more.</summary>
    const double Patience = 20;

    /// <summary>Minutes by the clock on the wall. Whoever still sits there then runs in a circle.</summary>
    public const int LongestSitting = 10;

    /// <summary>No world is as long.</summary>
    const double MostPlay = 400;

    const int MostGreetings = 4, MostScrolls = 40, MostButtonsInRow = 5;

    /// <summary>Milliseconds for each frame in which somebody else is asked.</summary>
    const int OthersTake = 5;

    /// <summary>Smaller pictures take longer than all that is in them.</summary>
    static readonly SKPngEncoderOptions png = new(SKPngEncoderFilterFlags.AllFilters, 1);

    /// <summary>Trails and particles grow by being seen.</summary>
    const int Exposure = 4;

    /// <summary>What may lie over a result, with the button that takes it. The pieces of heroes lead on to the heroes.</summary>
    static readonly (string Screen, string Button)[] surprises =
    [
        (ViewNames.ReceiveUnlockLevelFragViewModule, "btn_continue"), (ViewNames.LevelInformationFlowViewModule, "close"), (ViewNames.FirstCollectFragUI, "close"), (ViewNames.FragPopUpViewModule, "sprite_btn"), (ViewNames.RoleFragCollectViewModule, "close"),
        (ViewNames.StartWelfareViewModule, "btn_show_ad"),
    ];

    readonly Window window;
    readonly string pictures;
    readonly Stopwatch watch = Stopwatch.StartNew();
    readonly IHand hand;

    /// <summary>What nobody looks at isn't drawn, unless the time that it takes matters.</summary>
    readonly IGraphicsDevice glance;
    int taken;
    bool isLost;

    public Player(Window window, bool hasMouse, string pictures, string sitting)
    {
        (this.window, this.pictures) = (window, Path.Combine(pictures, sitting));
        Directory.CreateDirectory(this.pictures);
        hand = hasMouse ? new MouseHand(Step) : new KeyHand(Step);
        Graphics.Device = glance = Time.Source is ManualTime ? new NullDevice() : window.Device;
    }

    /// <summary>The last picture, to tell where the player was.</summary>
    public string LastPicture { get; private set; } = "the start";

    /// <summary>Seconds spent on waiting for the game.</summary>
    public double Waited { get; private set; }

    /// <summary>Waits until a screen lies in front.</summary>
    public void See(string screen) => WaitFor(() => Views.IsInFront(screen), screen);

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
        Choose("noButton"); // it asks whether the reward is not to be doubled
        TakePieces();
    }

    public void TakePieces()
    {
        See(ViewNames.ReceiveUnlockLevelFragViewModule);
        Wait(1);
        Look("world-pieces");
        Choose("btn_continue");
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

    /// <summary>Waits for the home page, and leaves whatever greets the player there.</summary>
    public void ComeHome()
    {
        WaitFor(() => Views.IsOpen(ViewNames.LoginViewModule), "the home page");
        Wait(1);
        for (int i = 0; i < MostGreetings && !Views.IsInFront(ViewNames.LoginViewModule); i++, Wait(1)) GoBack();
        See(ViewNames.LoginViewModule);
    }

    /// <summary>Answers what somebody with a network is asked on his first visit.</summary>
    public void RefuseAdverts()
    {
        See(ViewNames.GDPRPopUp);
        Wait(1);
        Look("consent");
        Choose("no");
        See(ViewNames.LoginViewModule);
    }

    /// <summary>Waits until a thing is in sight, and chooses it.</summary>
    /// <param name="button">its name, or what is written on it</param>
    public void Choose(string button)
    {
        SceneObject? found = null;
        WaitFor(() => (found = Eyes.Find(button)) is not null, $"\"{button}\"");
        Wait(0.4); // to read it, while it comes to rest
        hand.Choose(Eyes.Find(button) ?? found!);
    }

    /// <summary>The same for a thing that a list may still hide.</summary>
    public void ChooseInList(string button)
    {
        for (int i = 0; i < MostScrolls && Eyes.Find(button) is null; i++)
        {
            hand.ScrollDown();
            Wait(0.2);
        }
        Choose(button);
    }

    /// <summary>Chooses a thing the moment it is there, without looking twice.</summary>
    public void Snatch(string button)
    {
        if (Eyes.Find(button) is { } found) hand.Choose(found);
        else Step();
    }

    /// <summary>Sits a video through to its end.</summary>
    public void WatchVideo()
    {
        See(ViewNames.VideoViewModule);
        WaitFor(() => !Views.IsOpen(ViewNames.VideoViewModule), "the video's end");
    }

    public void TurnPage(int way)
    {
        hand.TurnPage(way);
        ReadHint();
    }

    /// <summary>What a page tells on the first visit, once it has come to rest.</summary>
    public void ReadHint()
    {
        Wait(0.8);
        if (!Views.IsOpen(ViewNames.RewardLevelGuideViewModule) && !Views.IsOpen(ViewNames.DialogAllScreenTipsViewModule)) return;
        Look("hint");
        GoBack();
        See(ViewNames.LoginViewModule);
    }

    /// <summary>The world on the menu's page; 0 on the home page.</summary>
    public static int PageInView => Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)!.SelectedLevel;

    /// <summary>Turns the menu's pages until a world is in view, around their end where that is nearer.</summary>
    public void TurnTo(int world)
    {
        for (int idle = 0; PageInView != world;)
        {
            int before = PageInView, way = world - before;
            if (PageInView == 0 || Math.Abs(way) <= WorldNumbers.Last / 2) TurnPage(Math.Sign(way));
            else
            {
                Choose(way > 0 ? "LeftButton" : "RightButton");
                ReadHint();
            }
            // On the home page the arrows first lead from button to button.
            idle = PageInView == before ? idle + 1 : 0;
            if (idle > MostButtonsInRow) throw new LostException($"On the way to world {world} the page of world {before} does not turn");
        }
    }

    /// <summary>From the home page into a world.</summary>
    public void Enter(int world)
    {
        See(ViewNames.LoginViewModule);
        Wait(0.5); // what has just come doesn't answer yet
        Choose("LogeSprite");
        ReadHint();
        TurnTo(world);
        Choose("LevelButton");
    }

    /// <summary>From the home page into the world that it names.</summary>
    public void GoOn()
    {
        Choose("btn_world");
        ReadHint();
        Choose("LevelButton");
    }

    /// <summary>Leaves a run that has not begun yet for where it was chosen.</summary>
    public void TurnBack()
    {
        Choose("ReturnSprite");
        WaitFor(() => Views.IsOpen(ViewNames.LoginViewModule), "the menu");
        Wait(1);
    }

    /// <summary>Does something else for a while, with the game left open.</summary>
    public static void Rest(TimeSpan time) => ((ManualTime)Time.Source).Advance(time.TotalSeconds);

    /// <summary>How long the player stays away after this sitting.</summary>
    public TimeSpan Absence { get; set; }

    /// <summary>Writes something, on the keyboard also with the mouse at hand.</summary>
    public void Type(string text)
    {
        foreach (char c in text) Desk.Tap(c, Step);
    }

    /// <summary>By the back key, which whoever plays by mouse has at hand, too.</summary>
    public void GoBack() => Desk.Tap(Desk.Escape, Step);

    public void Pause() => hand.Pause();
    public void Wait(double seconds)
    {
        for (double end = Time.Real + seconds; Time.Real < end;) Step();
    }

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
    public void SeeRoll() => WaitFor(static () => GameManager.GameStarted && Ball.Present != null && Input.TouchCount == 0, "a ball that rolls by itself");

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

    /// <summary>Takes a picture of what is there to be seen.</summary>
    public void Look(string name)
    {
        Graphics.Device = window.Device;
        for (int i = 0; i < Exposure; i++) Step();
        var picture = Graphics.Capture();
        Graphics.Device = glance;
        using var image = SKImage.FromPixelCopy(new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Opaque), picture.Pixels);
        using var data = image.PeekPixels()!.Encode(png)!; // it was made of pixels
        LastPicture = Path.Combine(pictures, $"{++taken:00}-{name}.png");
        File.WriteAllBytes(LastPicture, data.ToArray());
    }

    /// <summary>Says what the game should have done by now.</summary>
    public void Check(bool holds, [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(holds))] string what = "")
    {
        if (!holds) throw new LostException($"It does not hold that {what}");
    }

    static ViewManager Views => Singleton<ViewManager>.Instance;

    void WaitFor(Func<bool> comes, string what)
    {
        double start = Time.Real, crowded = Crowded;
        for (; !comes(); Step())
            if (Time.Real > start + Patience) throw new LostException($"{what} did not come");
        Waited += Time.Real - start - (Crowded - crowded);
    }

    /// <summary>Seconds in which the game could have gone on, had the machine not been busy with other programs.</summary>
    static double Crowded => Time.Source is ManualTime ? 0 : long.Parse(File.ReadAllText("/proc/thread-self/schedstat").Split(' ')[1], CultureInfo.InvariantCulture) * 1e-9;

    void Step()
    {
        if (!isLost && watch.Elapsed.TotalMinutes > LongestSitting)
        {
            isLost = true; // once is enough: there is a last picture to take
            throw new LostException($"The sitting does not end within {LongestSitting} minutes");
        }
        if (Time.Source is not ManualTime)
        {
            window.Step();
            return;
        }
        if (WebPump.Running > 0) Thread.Sleep(OthersTake); // who answers has a clock of his own
        window.Step(Frame);
    }
}
