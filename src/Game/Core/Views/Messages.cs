namespace Fivelane.Game;

// What the screens of messages can be told once they are open; UITools is the way to them.

/// <summary>A question with two answers.</summary>
public interface IQuestionScreen
{
    void SetMessage(string text);
    /// <param name="sign">A drawing before the words: "video" where one follows.</param>
    void SetYesText(string text, string sign);
    void SetNoText(string text);
    void SetCloseVisible(bool visible);
    void SetTallLayout(bool tall);
    void SetYesCallback(Action? onYes);
    void SetNoCallback(Action? onNo);
    void SetLeftCallback(Action? onLeft);
}

/// <summary>A message with one button.</summary>
public interface IMessageScreen
{
    void SetMessage(string text);
    void SetYesText(string text);
    /// <summary>Fits the message that is there by now.</summary>
    void SetLayout(bool tall);
    void SetYesCallback(Action? onYes);
}

/// <summary>A line of text that goes by itself.</summary>
public interface IToastScreen
{
    void SetText(string text);
    /// <summary>By the name of a drawing; empty for none.</summary>
    void SetPicture(string drawing);
    void StartCloseTimer(float seconds);
}

/// <summary>
/// Covers everything until an answer comes. It closes when the player goes back,
/// when he has waited long enough, and when whoever opened it closes it.
/// </summary>
public interface IWaitingScreen
{
    /// <param name="left">the player went back, or the cover gave up</param>
    void Await(Action left);
}
