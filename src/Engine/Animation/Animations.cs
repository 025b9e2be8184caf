namespace Fivelane.Engine;

/// <summary>Something that moves by itself once a frame: clips, tweens, springs, scrolling, particles.</summary>
public interface IAnimated
{
    /// <summary>Moves on by the frame's step; not called in the frame that started it.</summary>
    void Advance();
}

/// <summary>Moves everything that animates itself, after all updates of the frame.</summary>
public static class Animations
{
    static readonly List<IAnimated> members = [];
    static readonly List<int> since = [];
    static IAnimated[] running = [];

    /// <summary>
    /// From the next frame on the member is advanced. What starts now shows its first pose in this frame, otherwise a clip
    /// whose length is waited for would be over a frame too early.
    /// </summary>
    public static void Add(IAnimated member)
    {
        if (members.Contains(member)) return;
        members.Add(member);
        since.Add(Time.Frame);
    }

    public static void Remove(IAnimated member)
    {
        int at = members.IndexOf(member);
        if (at < 0) return;
        members.RemoveAt(at);
        since.RemoveAt(at);
    }

    internal static void Advance()
    {
        int n = 0;
        if (running.Length < members.Count) running = new IAnimated[members.Count * 2];
        for (int i = 0; i < members.Count; i++)
            if (since[i] != Time.Frame) running[n++] = members[i];
        for (int i = 0; i < n; i++)
        {
            try { running[i].Advance(); }
            catch (Exception e) { Guard.Report(e, running[i] as EngineObject); }
        }
        Array.Clear(running, 0, n);
    }
}
