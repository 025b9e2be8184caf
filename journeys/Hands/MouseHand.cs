using Fivelane.Levels;

namespace Fivelane.Journeys;

/// <summary>Points, clicks and drags.</summary>
sealed class MouseHand(Action frame) : IHand
{
    const int FramesOnTheWay = 8, FramesDown = 4;

    /// <summary>The buttons that close a screen, by their names; the last one leaves a page of the menu.</summary>
    static readonly string[] waysBack = ["close", "close_pic", "Sprite_close", "Button_OK", "CloseButton", "HomeButton"];

    Vector2 place;

    public Hand Skill => Hand.Steady;

    public void Choose(SceneObject button) => Click(Eyes.PlaceOf(button));

    public void TurnPage(int way)
    {
        var middle = new Vector2(Screen.Width, Screen.Height) / 2;
        var reach = new Vector2(way * Screen.Width * 0.3f, 0);
        Glide(middle + reach);
        Press(place);
        frame();
        Glide(middle - reach);
        Release(place);
        frame();
    }

    public void GoBack()
    {
        var button = waysBack.Select(Eyes.Find).FirstOrDefault(static b => b is not null);
        Click(Eyes.PlaceOf(button ?? throw new LostException("There is no button that leads back")));
    }

    public void ScrollDown()
    {
        Glide(new Vector2(Screen.Width, Screen.Height) / 2);
        Desk.TurnWheelDown();
        frame();
    }

    public void Pause() => Click(Eyes.PlaceOf(Eyes.Find("PauseButton") ?? throw new LostException("There is no pause button")));

    public void Press(Vector2 at)
    {
        Move(at);
        Desk.HoldButton(true);
    }

    public void Release(Vector2 at)
    {
        Move(at);
        Desk.HoldButton(false);
    }

    public void Move(Vector2 to)
    {
        place = to;
        var (area, height) = (Screen.Area, Screen.Window.Height); // the game may lie in the middle of a wide window
        Desk.MoveMouse((int)MathF.Round(area.Left + to.X), (int)MathF.Round(height - area.Bottom - to.Y));
    }

    void Click(Vector2 at)
    {
        Glide(at);
        Press(at);
        for (int i = 0; i < FramesDown; i++) frame();
        Release(at);
        frame();
    }

    void Glide(Vector2 to)
    {
        var from = place;
        for (int i = 1; i <= FramesOnTheWay; i++)
        {
            Move(Vector2.Lerp(from, to, i / (float)FramesOnTheWay));
            frame();
        }
    }
}
