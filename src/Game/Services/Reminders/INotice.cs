using System.Threading.Tasks;

namespace Fivelane.Game;

/// <summary>Shows a message outside the game, by the system's own means.</summary>
public interface INotice
{
    /// <summary>Waits for the player; says how to start the game when he has clicked, or null.</summary>
    /// <param name="shown">the message stands on the screen</param>
    Task<NoticeClick?> Show(PlannedReminder reminder, Action shown);
}

/// <summary>What a program that is started by a click needs to find the player's screen and to come to its front.</summary>
public sealed record NoticeClick(IReadOnlyDictionary<string, string> Surroundings)
{
    public static readonly NoticeClick Plain = new(new Dictionary<string, string>());
}
