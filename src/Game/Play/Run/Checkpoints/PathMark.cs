namespace Fivelane.Game;

/// <summary>A light wall across the path, as stands at checkpoints and at parts of a world. It opens as the ball comes near.</summary>
public sealed class PathMark
{
    readonly PoolItem pool;
    readonly SceneObject mark;
    readonly ScaleTween?[] lines;
    readonly Transform? trace;
    readonly ParticleSystem? sparks;
    readonly AudioSource? sound;

    PathMark(PoolItem pool)
    {
        this.pool = pool;
        mark = pool.Out();
        lines = [mark.Child("line (1)")?.GetComponent<ScaleTween>(), mark.Child("line (2)")?.GetComponent<ScaleTween>()];
        trace = mark.Child("tx_chenkpoint_after")?.Transform;
        sparks = mark.Child("lizi")?.GetComponent<ParticleSystem>();
        sound = mark.Child("sound")?.GetComponent<AudioSource>();
    }

    /// <summary>Takes a mark from the pool and closes it at a place along the path.</summary>
    public static PathMark Take(PoolKind kind, float y)
    {
        var taken = new PathMark(Singleton<PoolRegistry>.Instance.GetPool(kind));
        taken.mark.Transform.Position = new Vector3(GameManager.PathCentre, y, 0);
        taken.mark.Transform.LocalScale = Vector3.One;
        taken.ShowLines(true);
        foreach (var line in taken.lines) line?.ResetToStart();
        return taken;
    }

    /// <summary>A place lies in the row of a mark.</summary>
    public static bool IsAt(float row, Vector3 place) => place.Y + 0.5f >= row && place.Y + 0.5f < row + 1;

    public void Announce()
    {
        foreach (var line in lines)
        {
            line?.ResetToStart();
            line?.PlayForward();
        }
    }

    /// <summary>The ball rolls through and leaves a trace in its lane. What is left of the wall at the path's edges goes.</summary>
    public void Pass()
    {
        ShowLines(false);
        if (trace is not null) trace.LocalPosition = new Vector3((int)Ball.Position.X - 2, 0, 0);
        sparks?.Play();
        if (GameSounds.AreOn && GameManager.GameStarted) sound?.Play();
    }

    public void Hide() => mark.SetActive(false);

    public void Return() => pool.In(mark);

    void ShowLines(bool shown)
    {
        foreach (var line in lines) line?.Object.SetActive(shown);
    }
}
