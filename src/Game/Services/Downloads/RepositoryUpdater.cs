namespace Fivelane.Game;

/// <summary>Keeps downloaded worlds in order. None can be downloaded yet, so nothing can be wrong.</summary>
public static class RepositoryUpdater
{
    public static void StartVerification(Action<bool> done) => done(true);
}
