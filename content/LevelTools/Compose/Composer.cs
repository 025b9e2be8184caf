using System.Globalization;

namespace Fivelane.Levels;

/// <summary>A level made from a plan, with what stands where.</summary>
public sealed record Composition(LevelWorld World, string Title, LevelText Text, LevelText End, List<Placed> Phrases, List<Section> Sections);

/// <summary>
/// Makes a world from a short plan. Plan lines:
/// <code>
/// world 1 First steps        the world and its title
/// seed 7                     where the free choices begin
/// end arrival                the phrase that closes the world behind the finish line
/// use r=21 T=29,33           tile codes for signs (before the first section: for the whole world)
/// hug 1.2                    lanes of floor that are kept on both sides of the lines worth taking, from here on
/// [introduction 0]           a section and the row near which it begins
/// open step+ ~step hop*      phrases in order: ~ mirrored, + with its gems, * with its crown and gems
/// auto 2-4 jumps blocks      fills up with phrases of rising difficulty from these families
/// </code>
/// </summary>
public sealed class Composer(IReadOnlyDictionary<string, Phrase> library)
{
    const int Attempts = 12;

    /// <summary>Where a plan leaves choices free, the judge has a say: the first version without a fault is taken, else the one with the fewest.</summary>
    public Composition Compose(string plan)
    {
        string[] lines = [.. plan.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Where(l => l[0] != '#')];
        int seed = lines.Where(l => l.StartsWith("seed ")).Select(l => int.Parse(l[5..])).FirstOrDefault(1);
        Composition? best = null;
        int least = int.MaxValue;
        for (int attempt = 0; attempt < Attempts && least > 0; attempt++)
        {
            var made = Compose(lines, seed + attempt);
            if (!lines.Any(l => l.StartsWith("auto "))) return made;
            int faults = CountFaults(made);
            if (faults < least) (best, least) = (made, faults);
        }
        return best!;
    }

    static int CountFaults(Composition made)
    {
        var faults = new List<LevelFault>();
        LevelChecks.Check(made.Text, made.World, faults);
        return faults.Count + Judge.Try(made.Text, made.World).Faults.Count;
    }

    Composition Compose(string[] lines, int seed)
    {
        string[] head = lines[0].Split(' ', 3);
        var world = LevelWorld.Of(int.Parse(head[1]));
        int[] starts = [.. lines.Where(l => l[0] == '[').Select(l => int.Parse(l.Trim(']').Split(' ')[^1])), world.Rows];
        var road = new Arrangement(world, library, seed);
        string end = "arrival";
        int section = -1;
        for (int n = 1; n < lines.Length; n++)
        {
            string[] words = lines[n].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            switch (words[0])
            {
                case "seed": break;
                case "use": road.Use(words.Skip(1), wholeWorld: section < 0); break;
                case "end": end = words[1]; break;
                case "hug": road.Hug = float.Parse(words[1], CultureInfo.InvariantCulture); break;
                case "auto":
                    int named = lines.Skip(n + 1).TakeWhile(l => l[0] != '[').Sum(road.Length);
                    road.Fill(words[1], words[2..], starts[section + 1] - named);
                    break;
                case ['[', ..]:
                    section++;
                    road.StartSection(string.Join(' ', words[..^1]).Trim('['), starts[section]);
                    break;
                default:
                    foreach (string word in words) road.Place(word);
                    break;
            }
        }
        return new Composition(world, head.Length > 2 ? head[2] : $"World {world.Number}", new Finish(road).Text(), road.EndText(end), road.Phrases, road.Sections);
    }
}
