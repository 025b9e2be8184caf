namespace Fivelane.Content;

/// <summary>A line of the list of props.</summary>
/// <param name="Clips">their names; the code starts them by these</param>
/// <param name="Seconds">from a clip's start until the ball may be there</param>
/// <param name="StrikesThen">it lands at just this moment, because the camera shakes then</param>
/// <param name="Spots">where it hits whom; its own cell comes first if it is among them</param>
/// <param name="Looks">of the first spot and of the others</param>
/// <param name="Movements">one for each clip; the last serves all further ones</param>
sealed record PropLine(
    GeoType Kind, string[] Clips, float Seconds, bool StrikesThen, Spot[] Spots, string[] Looks, Movement[] Movements, string[] Extras)
{
    static readonly Dictionary<string, Reach> reaches = new()
    {
        ["none"] = Reach.None,
        ["roll"] = Reach.Roll,
        ["air"] = Reach.Air,
        ["all"] = Reach.All,
        ["tall"] = Reach.Tall,
        ["wire"] = Reach.Wire
    };

    public static PropLine Parse(string line)
    {
        string[] fields = line.Split('|', StringSplitOptions.TrimEntries);
        if (fields.Length is < 5 or > 6) throw new FormatException("A prop has a kind, clips, cells, looks, a movement, and perhaps more");
        if (!Enum.TryParse(fields[0], out GeoType kind) || !Enum.IsDefined(kind)) throw new FormatException($"There is no kind \"{fields[0]}\"");
        var (clips, seconds, strikes) = ReadClips(fields[1]);
        return new(
            kind, clips, seconds, strikes, [.. ReadSpots(fields[2])],
            fields[3].Split('+', StringSplitOptions.TrimEntries),
            [.. fields[4].Split(';').Select(Movement.Parse)],
            fields.Length > 5 ? fields[5].Split(',', StringSplitOptions.TrimEntries) : []);
    }

    /// <summary>
    /// As in "anim1, anim2 1.06": the seconds come last, with an exclamation mark when it strikes then. Nothing for what only stands.
    /// </summary>
    static (string[], float, bool) ReadClips(string text)
    {
        int cut = text.LastIndexOf(' ');
        return cut < 0 ? ([], 0, false)
            : (text[..cut].Split(',', StringSplitOptions.TrimEntries), Look.ReadNumber(text[cut..].TrimEnd('!')), text.EndsWith('!'));
    }

    /// <summary>As in "all; roll 0,-1 0,1": who is hit and where, as rows ahead and columns to the right; without cells on the prop's own.</summary>
    static IEnumerable<Spot> ReadSpots(string text)
    {
        foreach (string group in text.Split(';', StringSplitOptions.TrimEntries))
        {
            string[] words = group.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (!reaches.TryGetValue(words[0], out var reach))
                throw new FormatException($"\"{words[0]}\" hits nobody; write {string.Join(", ", reaches.Keys)}");
            if (words.Length == 1) yield return new(0, 0, reach);
            foreach (string cell in words.Skip(1))
            {
                string[] place = cell.Split(',');
                if (place.Length != 2) throw new FormatException($"\"{cell}\" is no cell; write rows ahead and columns to the right");
                yield return new((int)Look.ReadNumber(place[0]), (int)Look.ReadNumber(place[1]), reach);
            }
        }
    }
}
