namespace Fivelane.Game;

/// <summary>What a new player starts with, as the server wants it. <see cref="LivesManager"/> takes it once.</summary>
public static class FirstLives
{
    public static int Count = 15;
}
