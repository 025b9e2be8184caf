using Fivelane.Levels;

namespace Fivelane.Journeys;

static class Journeys
{
    public static readonly Journey[] All =
    [
        new("first-minutes", FirstMinutes, SecondStart),
    ];

    public static Journey Named(string name) => All.First(j => j.Name == name);

    static void FirstMinutes(Player p)
    {
        p.See(ViewNames.LoginViewModule);
        p.Wait(1);
        p.Look("home");
        p.Choose("LogeSprite");
        p.Wait(1);
        p.Look("world-1");
        p.Choose("LevelButton");
        p.See(ViewNames.PromptViewModule);
        p.Look("start");
        p.LetItDie();
        p.See(ViewNames.ResultNormalViewModule);
        p.Wait(2);
        p.Look("result");
        p.Choose("btn_play");
        p.Check(p.Play(Wishes.Gems, pictureEvery: 10));
        p.Wait(3);
        p.Look("finished");
    }

    static void SecondStart(Player p)
    {
        p.See(ViewNames.LocalPlumageViewModule); // the next world, since the first is mastered
        p.Look("new-world");
        p.Choose("close");
        p.See(ViewNames.LoginViewModule);
        p.Wait(1);
        p.Look("home");
    }
}
