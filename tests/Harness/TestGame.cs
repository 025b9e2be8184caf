using System.Threading;

namespace Fivelane.Tests;

/// <summary>The game without a window, moved by hand and played by script. Pixels count from the lower left corner of 540 × 960.</summary>
public sealed class TestGame
{
    const double Frame = 1 / 60d;

    readonly List<string> errors = [];
    readonly List<string> expected = [];

    internal TestGame(ManualTime clock)
    {
        Clock = clock;
        EngineLog.Written = line =>
        {
            TestProcess.WriteToTest(line);
            if (line.Level == LogLevel.Error || IsMisuse(line)) errors.Add(line.Text);
        };
    }

    /// <summary>Moves with every frame; may jump ahead or back.</summary>
    public ManualTime Clock { get; }

    /// <summary>Error lines so far. Any that was not expected fails the test at its end.</summary>
    public IReadOnlyList<string> Errors => errors;

    /// <summary>Starts the game as the program does.</summary>
    public void Open(GameOptions? options = null) => GameProgram.Start((options ?? new GameOptions()) with { Log = true });

    /// <summary>An error line with this text is what the test is about.</summary>
    public void Expect(string error) => expected.Add(error);

    public void Step(double seconds = Frame)
    {
        if (WebPump.Running > 0) Thread.Sleep(1); // servers answer in real time
        Unseen.Step(seconds);
    }

    /// <summary>Lets time pass, frame by frame.</summary>
    public void Run(double seconds, double frame = Frame)
    {
        for (double end = Clock.Elapsed + seconds - frame / 2; Clock.Elapsed < end;) Step(frame);
    }

    /// <summary>Lets time pass until something holds; fails when it takes longer than the limit.</summary>
    public void RunUntil(Func<bool> condition, double limit = 30,
        [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (double end = Clock.Elapsed + limit; !condition(); Step())
            if (Clock.Elapsed > end) Assert.Fail($"Not within {limit} s: {what}{string.Concat(errors.Select(e => "\n" + e))}");
    }

    public void Press(float x, float y) => Input.PressPointer(new Vector2(x, y));
    public void MoveTo(float x, float y) => Input.MovePointer(new Vector2(x, y));
    public void Release(float x, float y) => Input.ReleasePointer(new Vector2(x, y));

    /// <summary>Touches a point for a moment and lets the game answer. Who sees what he touches doesn't do so before it stands there.</summary>
    public void Tap(float x, float y)
    {
        LookAt(() => new Vector2(x, y));
        TapAtOnce(x, y);
    }

    /// <summary>The same without a look, like the second half of a double click.</summary>
    public void TapAtOnce(float x, float y)
    {
        Press(x, y);
        Step();
        Release(x, y);
        Step();
        Step();
    }

    /// <summary>Touches the middle of an object of the screens.</summary>
    public void Tap(SceneObject widget)
    {
        LookAt(() => PlaceOf(widget));
        TapAtOnce(widget);
    }

    public void TapAtOnce(SceneObject widget) => TapAtOnce(PlaceOf(widget).X, PlaceOf(widget).Y);

    /// <summary>The pixel that an object of the screens stands on.</summary>
    public static Vector2 PlaceOf(SceneObject widget)
    {
        var place = widget.Transform.Position / UiRoot.Unit * Screen.Height / UiRoot.ActiveHeight;
        return new Vector2(place.X + Screen.Width / 2f, place.Y + Screen.Height / 2f);
    }

    void LookAt(Func<Vector2> place)
    {
        const double Longest = 1;
        for (double end = Clock.Elapsed + Longest; Clock.Elapsed < end && !IsSteady(place()); Step()) { }
    }

    static bool IsSteady(Vector2 pixel)
    {
        if (!UiInput.Enabled || UiHits.Topmost(pixel) is not { } o) return true;
        Steadiness.Look();
        return Steadiness.IsSteady(o, UiInput.ToCanvas(pixel));
    }

    /// <summary>Moves a finger along a line in the given time.</summary>
    public void Drag(Vector2 from, Vector2 to, double seconds = 0.2)
    {
        Press(from.X, from.Y);
        Step();
        for (int frames = Math.Max(1, (int)(seconds / Frame)), i = 1; i <= frames; i++)
        {
            var at = Vector2.Lerp(from, to, i / (float)frames);
            MoveTo(at.X, at.Y);
            Step();
        }
        Release(to.X, to.Y);
        Step();
        Step();
    }

    /// <summary>Presses and releases a key.</summary>
    public void Tap(Key key)
    {
        Input.PressKey(key);
        Step();
        Input.ReleaseKey(key);
        Step();
    }

    /// <summary>The player turns to something else, and comes back.</summary>
    public void Leave() => App.SetAttention(false);
    public void Return() => App.SetAttention(true);

    /// <summary>The game's collections only note it when somebody asks for what they lack, such as item 7 of 3, and go on.</summary>
    static bool IsMisuse(LogLine line) => line.Text.Contains(": attempt to ");

    internal void FailOnErrors()
    {
        var surprises = errors.Where(e => !expected.Any(e.Contains)).ToArray();
        if (surprises.Length > 0) Assert.Fail($"{surprises.Length} error lines:\n{string.Join('\n', surprises)}");
    }
}
