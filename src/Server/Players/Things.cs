using System.Text.Json;

namespace Fivelane.Server;

/// <summary>
/// What somebody has won or lost since he began, under the names that games give it. A name of digits is an item's id: of those one has more or less.
/// Everything else is so or isn't, such as a world that is open, or says since when.
/// </summary>
sealed class Things(IReadOnlyDictionary<string, int> counts)
{
    const int MostNames = 500, LongestName = 12, Most = 1_000_000_000;

    public static readonly Things None = new(new Dictionary<string, int>());

    public IReadOnlyDictionary<string, int> Counts => counts;

    int this[string name] => counts.GetValueOrDefault(name);

    /// <summary>Null for what no game would send.</summary>
    public static Things? Read(JsonElement things)
    {
        var counts = new Dictionary<string, int>();
        if (things.ValueKind != JsonValueKind.Object) return null;
        foreach (var thing in things.EnumerateObject())
            if (thing.Name.Length > LongestName || counts.Count >= MostNames || thing.Value.ValueKind != JsonValueKind.Number
                || !thing.Value.TryGetInt32(out int count) || Math.Abs((long)count) > Most) return null;
            else counts[thing.Name] = count;
        return new(counts);
    }

    /// <summary>
    /// What there is after a game has gone on from one state to another: what it won comes, what it spent goes. What can't be counted is as the game
    /// says, unless another machine has said something else since. Then the higher number stays, which is the later of two times that were paid.
    /// </summary>
    public Things After(Things before, Things now)
    {
        var all = new Dictionary<string, int>(counts);
        foreach (var (name, count) in now.Counts)
            if (count != before[name])
                all[name] = IsCounted(name) ? (int)Math.Clamp((long)this[name] + count - before[name], -Most, Most)
                    : this[name] == before[name] ? count : Math.Max(count, this[name]);
        return new(all);
    }

    /// <summary>What a newcomer has beyond his first things. Whatever he has used of those is missing nowhere else.</summary>
    public Things Won() => new(counts.ToDictionary(static c => c.Key, static c => IsCounted(c.Key) ? Math.Max(0, c.Value) : c.Value));

    /// <summary>The higher number of each.</summary>
    public Things OrMore(Things other) =>
        new(counts.Keys.Union(other.Counts.Keys).ToDictionary(static name => name,
            name => !counts.ContainsKey(name) ? other[name] : !other.Counts.ContainsKey(name) ? this[name] : Math.Max(this[name], other[name])));

    static bool IsCounted(string name) => name.All(char.IsAsciiDigit);

    /// <summary>How much more there is of all that a game knows, or less.</summary>
    public Things Beyond(Things game) =>
        new(game.Counts.Keys.Where(name => this[name] != game[name]).ToDictionary(static name => name, name => this[name] - game[name]));
}
