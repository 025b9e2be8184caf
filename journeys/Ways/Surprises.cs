using Fivelane.Levels;

namespace Fivelane.Journeys;

/// <summary>One of the worlds where each crown spot holds a lot, played for everything that lies there.</summary>
static class Surprises
{
    const int World = 15;

    public static readonly Journey Journey = new("surprises", Open);

    static void Open(Player p)
    {
        p.ComeHome();
        p.Enter(World);
        p.See(ViewNames.MainViewModule);
        int balls = PropUtil.Get_Ball;
        p.Check(p.Play(Wishes.Everything, pictureEvery: 6));
        p.Check(GameManager.CrownsThisGame == GameManager.CrownsPerWorld);
        p.Check((PropUtil.Get_Ball - balls - GameManager.BallThisGame) % 10 == 0); // the finish itself may bring ten or twenty more
        p.See(ViewNames.ResultDoubleRewardViewModule);
        p.Wait(2);
        p.Look("reward");
    }
}
