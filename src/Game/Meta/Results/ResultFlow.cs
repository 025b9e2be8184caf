namespace Fivelane.Game;

/// <summary>
/// Decides what follows a run. Until there are results to show, a death leads back to the start of the same world and a finished world
/// to the next.
/// </summary>
public static class ResultFlow
{
    public static void ShowNextScreen()
    {
        if (FinishManager.GoalReached)
        {
            GameManager.EndGame(true);
            MusicPlayer.mInstance.loadGameMusic(GameManager.WorldNum);
            MusicPlayer.mInstance.Stop();
            return;
        }
        FinishManager.SaveProgress(false); // what was picked up counts after a death, too
        GameManager.SetEndGame(true);
    }
}
