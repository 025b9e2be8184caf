/*
 * Finds one player by the words of a command and has Standings take him out of the rankings or
 * bring him back. HideAsync and ShowAsync share SetAsync, which changes nothing unless the words
 * point to exactly one player; otherwise it throws an ArgumentException that lists whom they might
 * mean. ShowAsync without words lists those who are out.
 */
namespace Fivelane.Server;

/// <summary>Takes players out of the rankings, such as those with impossible results or insulting names, and brings them back.</summary>
static class RankingCommands
{
    const int MostNamed = 20;

    public static Task<string> HideAsync(string[] words, Database data) => SetAsync(words, data, isRanked: false);

    public static async Task<string> ShowAsync(string[] words, Database data)
    {
        if (words.Length > 0) return await SetAsync(words, data, isRanked: true);
        var hidden = await data.ReadAsync(Standings.Unranked);
        return hidden.Count == 0 ? "Everybody is in the rankings." : "Out of the rankings:\n" + List(hidden);
    }

    static async Task<string> SetAsync(string[] words, Database data, bool isRanked)
    {
        string name = string.Join(' ', words).Trim();
        if (name == "") throw new ArgumentException("Who? Say his name as the rankings show it.");
        var found = await data.ReadAsync(d => Accounts.Named(d, name));
        // A single hit is enough if the player has a name; a nameless one must be given by his
        // whole id. If "12" finds only a nameless "ab12", he is listed below and nothing changes.
        if (found is not [var player] || player.Name == "" && player.UserId != name) // the end of an id may be a slip of the pen
        {
            if (found.Count == 0) found = await data.ReadAsync(d => Accounts.Like(d, name, MostNamed));
            throw new ArgumentException(found.Count == 0 ? $"Nobody is called {name}."
                : $"Who of these? Say the word before the name.\n{List(found)}\n");
        }
        await data.WriteAsync(d => Standings.SetRanked(d, player.Id, isRanked));
        return $"{player.Name} ({player.UserId}) is {(isRanked ? "in" : "out of")} the rankings.";
    }

    static string List(IEnumerable<Player> players) => string.Join('\n', players.Select(static p => $"  {p.UserId} {p.Name}"));
}
