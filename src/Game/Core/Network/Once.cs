namespace Fivelane.Game;

/// <summary>Lets an answer through once, whoever tries to give a second one: what failed halfway may have answered already.</summary>
public static class Once
{
    public static Action<T> Of<T>(Action<T> heard)
    {
        bool isGiven = false;
        return answer =>
        {
            if (isGiven) return;
            isGiven = true;
            heard(answer);
        };
    }
}
