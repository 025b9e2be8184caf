namespace Fivelane.Game;

/// <summary>What the HUD is at. Some states count down to something.</summary>
public enum HudState
{
    Prompt = 0,
    Gameplay = 2,
    GameplayUnpausing = 4,
    GameplayEnded = 5,
    GameOverShown = 6,
    GetLivesShown = 13,
    GetLivesDisappearing = 14,
    TutorialShown = 15,
}
