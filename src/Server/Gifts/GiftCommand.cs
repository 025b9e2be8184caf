namespace Fivelane.Server;

/// <summary>Makes gift codes from the command line, also while the server runs.</summary>
static class GiftCommand
{
    public const string Usage = "gift CODE ITEM=COUNT ...";

    /// <summary>No screen points to it.</summary>
    const string ForPlayers = "\nPlayers type a code in the settings, under \"Language\": five clicks on the same language ask for it.";

    /// <summary>They only count what something else has brought, such as the play package its day, and would bring nothing alone.</summary>
    static readonly int[] empty = [7, 9, 10, 1000];

    /// <summary>The game's own list, by the names that its shop uses.</summary>
    static readonly Dictionary<string, int> items = TextResource.Lines("Prop_prop.tsv").Skip(1)
        .Select(static line => line.Split('\t'))
        .Where(static row => !empty.Contains(int.Parse(row[0])))
        .ToDictionary(static row => row[1], static row => int.Parse(row[0]));

    /// <returns>what to tell whoever called</returns>
    public static async Task<string> RunAsync(string[] words, Database data)
    {
        bool isNew = false;
        if (words is [var code, .. var wanted] && wanted.Length > 0)
        {
            var gift = wanted.Select(Read).ToList();
            if (!await data.WriteAsync(d => Gifts.Add(d, code, gift))) throw new ArgumentException($"There is a code {code} already.");
            isNew = true;
        }
        else if (words.Length > 0) throw new ArgumentException($"A gift needs something in it: {Usage}. There are {string.Join(", ", items.Keys)}.");
        var all = await data.ReadAsync(Gifts.All);
        return all.Count == 0
            ? $"There are no gift codes. {Usage} makes one."
            : string.Join('\n', all.Select(static g =>
                $"{g.Code}: {string.Join(", ", g.Items.Select(static i => $"{i.Count} {NameOf(i.Id)}"))}; used by {g.Players}"))
                + (isNew ? ForPlayers : "");
    }

    static GiftItem Read(string text)
    {
        string[] parts = text.Split('=');
        if (!items.TryGetValue(parts[0], out int id) && !(int.TryParse(parts[0], out id) && items.ContainsValue(id)))
            throw new ArgumentException($"There is no item \"{parts[0]}\", but {string.Join(", ", items.Keys)}.");
        return parts.Length == 2 && int.TryParse(parts[1], out int count) && count > 0 ? new(id, count)
            : throw new ArgumentException($"How many {parts[0]}? Such as \"{parts[0]}=3\".");
    }

    static string NameOf(int id) => items.FirstOrDefault(i => i.Value == id).Key ?? $"of item {id}";
}
