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
    /// <summary>More than are usually moving; beyond it the lists grow.</summary>
    const int UsualMembers = 512;

    static readonly List<IAnimated> members = new(UsualMembers);
    static readonly List<int> since = new(UsualMembers);
    static IAnimated?[] running = new IAnimated?[UsualMembers];
    static int left;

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
        // What an earlier one ends or starts anew in this very step must not move any more.
        if (Array.IndexOf(running, member, 0, left) is >= 0 and var due) running[due] = null;
    }

    internal static void Advance()
    {
        if (running.Length < members.Count) running = new IAnimated[members.Count * 2];
        for (int i = 0; i < members.Count; i++)
            if (since[i] != Time.Frame) running[left++] = members[i];
        int n = left;
        for (int i = 0; i < n; i++)
        {
            if (running[i] is not { } member) continue;
            try { member.Advance(); }
            catch (Exception e) { Guard.Report(e, member as EngineObject); }
        }
        Array.Clear(running, 0, n);
        left = 0;
    }
}
