using Fivelane.Levels;

namespace Fivelane.Journeys;

/// <summary>
/// Goes from button to button, and steers by holding the arrows, at times beyond the fall: whatever comes then must not take that for a choice.
/// </summary>
/// <param name="chance">says when; the same each time, so that a failure can be repeated</param>
sealed class KeyHand(Action frame, Random chance) : IHand
{
    /// <summary>More than any screen has buttons.</summary>
    const int MostSteps = 80;

    /// <summary>Pixels within which the finger that the keys move counts as there.</summary>
    const float Near = 4.5f;

    const nuint Tab = 0xff09, Enter = 0xff0d, Left = 0xff51, Right = 0xff53, Space = ' ';

    nuint held;

    /// <summary>A held key moves the ball at one speed only.</summary>
    public Hand Skill { get; } = Hand.Steady with { Name = "keys", Speed = 5.5f };

    public void Choose(SceneObject button)
    {
        if (chance.Next(3) == 0) Hold(0);
        if (Focused is null && button.GetComponent<Button>() is { LeadsOn: true } && chance.Next(2) == 0)
        {
            Tap(Enter); // that is enough for the way on
            return;
        }
        for (int i = 0; i < MostSteps && Focused != button; i++) Tap(Tab);
        if (Focused != button) throw new LostException($"Tab doesn't lead to \"{button.Name}\"");
        Tap(Enter);
    }

    public void TurnPage(int way)
    {
        Hold(0);
        Tap(way > 0 ? Right : Left);
    }

    public void GoBack() => Tap(Desk.Escape);

    /// <summary>The list follows to where the keys are.</summary>
    public void ScrollDown() => Tap(Tab);

    public void Pause() => Tap(Desk.Escape);

    public void Press(Vector2 at) => Hold(Space);

    public void Release(Vector2 at) => Hold(GameManager.GameOver && chance.Next(2) == 0 ? chance.Next(2) == 0 ? Left : Right : 0);

    public void Move(Vector2 to)
    {
        float way = Input.TouchCount > 0 ? to.X - Input.GetTouch(0).Position.X : 0;
        Hold(way > Near ? Right : way < -Near ? Left : Space);
    }

    /// <summary>What the frame of the keys stands around.</summary>
    static SceneObject? Focused => Scene.Find("focus")?.Transform.Parent?.Object;

    void Tap(nuint key) => Desk.Tap(key, frame);

    void Hold(nuint key)
    {
        if (key == held) return;
        if (held != 0) Desk.HoldKey(held, false);
        if (key != 0) Desk.HoldKey(key, true);
        held = key;
    }
}
