using Fivelane.Levels;

namespace Fivelane.Journeys;

/// <summary>Plays from world to world without a look at the menu, as whoever can't stop does.</summary>
static class FirstWorlds
{
    const int Last = 5;

    /// <summary>Then the game explains itself.</summary>
    const int RunsBeforeLesson = 3;

    public static readonly Journey Journey = new("first-worlds", Play);

    static void Play(Player p)
    {
        p.See(ViewNames.LoginViewModule);
        p.Wait(1);
        p.Enter(1);
        for (int world = 1; world <= Last; world++)
        {
            p.Check(p.Play(Wishes.Everything, pictureEvery: 3));
            p.Check(CurrentWorld.Num == world);
            p.See(ViewNames.ResultDoubleRewardViewModule);
            p.Wait(3);
            p.Look($"world-{world}-won");
            p.Choose("btn_quit");
            p.Choose("noButton"); // it asks whether the reward is not to be doubled
            if (world == Last) break;
            p.See(ViewNames.TopViewModule);
            if (world == RunsBeforeLesson) p.Choose("btn_yes");
            else p.See(ViewNames.MainViewModule);
        }
    }
}
