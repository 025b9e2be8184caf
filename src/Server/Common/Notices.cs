namespace Fivelane.Server;

/// <summary>Tells whoever runs the server what goes wrong for players: each thing in one line a minute, however often it happens.</summary>
sealed class Notices(TimeProvider clock, TextWriter log)
{
    static readonly TimeSpan pause = TimeSpan.FromMinutes(1);

    readonly Lock turn = new();
    readonly Dictionary<string, (long At, int Unsaid)> said = [];

    /// <param name="what">always the same for the same thing</param>
    /// <param name="example">what may differ each time</param>
    public void Say(string what, string example)
    {
        lock (turn)
        {
            if (said.TryGetValue(what, out var last) && clock.GetElapsedTime(last.At) < pause)
            {
                said[what] = last with { Unsaid = last.Unsaid + 1 };
                return;
            }
            said[what] = (clock.GetTimestamp(), 0);
            string more = last.Unsaid > 0 ? $" ({last.Unsaid} times more since it was last said)" : "";
            log.WriteLine($"{clock.GetLocalNow():yyyy-MM-dd HH:mm} {what}{more}: {example}");
        }
    }
}
