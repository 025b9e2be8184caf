using Fivelane.Levels;

namespace Fivelane.Journeys;

/// <summary>One way to use the game. Every journey is made by mouse alone and by keyboard alone.</summary>
interface IHand : IFinger
{
    /// <summary>How well it steers at its best.</summary>
    Hand Skill { get; }

    /// <summary>Chooses a button that is in sight.</summary>
    void Choose(SceneObject button);

    /// <summary>Turns the pages of the menu, 1 ahead or -1 back.</summary>
    void TurnPage(int way);

    /// <summary>Leaves what is in front.</summary>
    void GoBack();

    /// <summary>Looks at what lies further down in the list that is in view.</summary>
    void ScrollDown();

    /// <summary>Halts the run that goes on.</summary>
    void Pause();
}
