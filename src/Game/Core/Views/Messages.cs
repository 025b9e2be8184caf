namespace Fivelane.Game;

// What the screens of messages can be told once they are open; UITools is the way to them.

/// <summary>A question with two answers.</summary>
public interface IQuestionScreen
{
    void Fill(string message, string yes, string no, Action? onYes, Action? onNo, bool showClose, bool tall);
}

/// <summary>A message with one button.</summary>
public interface IMessageScreen
{
    void Fill(string message, string button, Action? onPress, bool tall);
}

/// <summary>A line of text that goes by itself.</summary>
public interface IToastScreen
{
    void Fill(string text, float seconds);
}

/// <summary>Covers everything until an answer comes. It closes when the player goes back, when he has waited long enough, and when whoever opened it closes it.</summary>
public interface IWaitingScreen
{
    /// <param name="left">the player went back, or the cover gave up</param>
    void Await(Action left);
}
