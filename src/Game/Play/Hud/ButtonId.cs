namespace Fivelane.Game;

/// <summary>Buttons that stand in a scene. The game has one at present, which halts the run.</summary>
public enum ButtonId
{
    Null, Back, BackAlt, Rate, Play, Resume, Pause, GetLives, Next, Video, VideoAlt, Shop, Settings, Leaderboard, Music, Sound, Record, Alerts,
    Restore, Language,
    Language0, Language1, Language2, Language3, Language4, Language5, Language6, Language7, Language8, Language9, Language10, Language11,
    Left, Right, OK, Achievements, StoreController, StoreControllerActive, HomePageAdNet,
    Debug = 99,
}
