using System.Threading.Tasks;

namespace Fivelane.Levels;

// Chooses phrases by what they force the player to do, and when.
public sealed partial class Arrangement
{
    /// <summary>Phrases that are looked back on before the next one stands, and while it is chosen among many.</summary>
    const int Memory = 3, ShortMemory = 2;

    /// <summary>Seconds that may pass without anything to do.</summary>
    const float LongestRest = 4;

    /// <summary>How often a section plays the same phrase before it would be noticed.</summary>
    const int MostInSection = 2;

    /// <summary>Actions a second from which on a part counts as busy.</summary>
    const float Busy = 1.1f;

    readonly Dictionary<string, int> used = [], usedInSection = [];

    /// <summary>How much a phrase is marked down for each time that it was used: the more, the more strictly phrases take turns.</summary>
    public float Turns { get; set; } = 0.15f;

    /// <summary>Share of beats that belong to the world's own phrases.</summary>
    public float OwnShare { get; set; } = 0.68f;

    /// <summary>Seconds in which swipes should begin; more is kinder.</summary>
    public float Time { get; set; } = DemandChecks.UsualTime;

    /// <summary>What closes the lanes of phrases that leave it open.</summary>
    public Filling? Closing { get; set; }

    /// <summary>Factor on what plans ask for, as breaths and crowns take their share.</summary>
    public float Press { get; init; } = 1;

    /// <summary>
    /// Fills up to a row with phrases that force as many actions a second as the range says, rising from its first to its last
    /// number. The first family is the world's own and gets most of the beats.
    /// </summary>
    public void Ask(string range, string[] families, int until)
    {
        float[] ends = [.. range.Split('-').Select(n => float.Parse(n, System.Globalization.CultureInfo.InvariantCulture))];
        int from = row;
        while (until - row >= world.Beat - world.Beat / 2)
        {
            float share = (row - from) / Math.Max(1f, until - from);
            float wanted = Press * (ends[0] + (ends[^1] - ends[0]) * MathF.Min(1, share * 1.25f));
            int bars = (until - row + world.Beat / 2) / world.Beat;
            int own = Phrases.Where(p => p.Phrase.BelongsTo(families[0])).Sum(p => p.Codes.Count);
            bool mustOwn = own <= OwnShare * (row - LevelWorld.FirstBeatRow);
            if (!PlaceBest(families[..(mustOwn ? 1 : families.Length)], bars, wanted) && !PlaceBest(families, bars, wanted)) Hold(world.Beat);
        }
    }

    bool PlaceBest(string[] families, int bars, float wanted)
    {
        var recent = Phrases.TakeLast(3).Select(p => p.Phrase.Name).ToHashSet();
        var tries = new List<(Placed Placed, float Luck)>();
        var hurry = new Hurry(world, wanted);
        foreach (var phrase in library.Values.Where(p => families.Any(p.BelongsTo) && p.Beats.Contains(world.Beat)
            && !p.IsCrown && !p.IsOpening && !recent.Contains(p.Name) && palette.Covers(p)))
            foreach (bool mirrored in phrase.Mirrors ? new[] { false, true } : [false])
            {
                // before a new section there may be room for a part of a phrase only; a toy needs all of it, or the ball comes down off the beat
                bool isCut = phrase.BarCount > bars;
                var filled = phrase.HasFilling ? phrase with { Filling = Fill(wanted) } : phrase;
                Add(isCut ? filled with { Bars = filled.Bars[..bars] } : filled, mirrored, true, false);
                if (!isCut || !Phrases[^1].HasToys)
                    tries.Add((Phrases[^1], random.NextSingle()));
                var written = Phrases[^1];
                Remove();
                foreach (var quick in hurry.Play(written.Codes, row + written.Drift).Where(codes => codes.Count <= bars * world.Beat))
                    tries.Add((written with { Codes = quick }, random.NextSingle()));
            }
        var marks = new float[tries.Count];
        var before = Phrases.TakeLast(ShortMemory).ToList();
        Parallel.For(0, tries.Count,
            i => marks[i] = Mark(before, tries[i].Placed, wanted) + tries[i].Luck * 0.2f + Repetition(tries[i].Placed.Phrase));
        foreach (int i in Enumerable.Range(0, tries.Count).Where(i => marks[i] < 90).OrderBy(i => marks[i]))
        {
            Phrases.Add(tries[i].Placed);
            row += tries[i].Placed.Codes.Count;
            if (Joins(Memory))
            {
                Remember(tries[i].Placed.Phrase);
                if (Phrases[^1].Codes.Count < LevelChecks.ShortestSegment + 1)
                {
                    // too short to be built by itself
                    Phrases[^2].Codes.AddRange(Phrases[^1].Codes);
                    Phrases.RemoveAt(Phrases.Count - 1);
                }
                return true;
            }
            Remove();
        }
        return false;
    }

    /// <summary>Where the plan doesn't say it, what closes lanes forgives more where much is asked.</summary>
    Filling Fill(float wanted) => Closing ?? (wanted > Busy && random.Next(3) > 0 ? Filling.Moats : (Filling)random.Next(4));

    /// <summary>Adds a phrase that the plan names, on the side on which it goes on better.</summary>
    void PlaceNamed(Phrase phrase, bool gems, bool crown)
    {
        var before = Phrases.TakeLast(Memory).ToList();
        var sides = new List<(Placed Placed, float Mark)>();
        foreach (bool mirrored in phrase.Mirrors ? new[] { false, true } : [false])
        {
            Add(phrase, mirrored, gems, crown);
            sides.Add((Phrases[^1], Mark(before, Phrases[^1], 1) + (Joins(Memory) ? 0 : 99)));
            Remove();
        }
        Phrases.Add(sides.MinBy(s => s.Mark).Placed);
        row += Phrases[^1].Codes.Count;
        Remember(phrase);
    }

    void Remember(Phrase phrase)
    {
        used[phrase.Name] = used.GetValueOrDefault(phrase.Name) + 1;
        usedInSection[phrase.Name] = usedInSection.GetValueOrDefault(phrase.Name) + 1;
    }

    float Repetition(Phrase phrase) =>
        Turns * used.GetValueOrDefault(phrase.Name) + (usedInSection.GetValueOrDefault(phrase.Name) >= MostInSection ? 4 : 0);

    /// <summary>How badly a phrase would go on from here: 0 is perfect, 99 impossible.</summary>
    float Mark(List<Placed> before, Placed next, float wanted)
    {
        var text = new LevelText();
        int first = (before.Count > 0 ? before[0].Row : next.Row) - world.Beat * 2;
        text.AddSegment(Enumerable.Repeat(plain, world.Beat * 2));
        foreach (var part in before) text.AddSegment(part.Codes);
        text.AddSegment(next.Codes);
        text.AddSegment(Enumerable.Repeat(plain, world.Beat));
        var lazy = new LazyPlayer(text, world);
        if (!lazy.Lives) return 99;

        float speed = world.Speed(next.Row), from = next.Row - first, to = from + next.Codes.Count;
        float Music(float at) => at + lazy.Drift.At(at); // its rows are as long as time
        var deeds = lazy.Deeds.Where(d => d.Moment >= from && d.Moment < to).ToList();
        var swipes = deeds.Where(d => !d.Leap).ToList();
        // what came before counts too: a phrase can take work away from its neighbours
        float asked = lazy.Deeds.Count(d => !d.Leap && d.HitRow < to) / ((Music(to) - world.Beat * 2) / speed);
        float rest = 0, last = lazy.Deeds.Where(d => d.Row < from).Select(d => d.Moment).DefaultIfEmpty(before.Count > 0 ? 0 : from).Max();
        foreach (float at in deeds.Select(d => d.Moment).Append(to)) (rest, last) = (Math.Max(rest, (Music(at) - Music(last)) / speed), at);
        var accents = Accents.Of(world);
        float drift = first + (before.Count > 0 ? before[0] : next).Drift;
        float offBeat = deeds.Count(d => !d.Meets(accents, at => Music(at) + drift));
        float far = swipes.Count(d => !d.IsNear);
        // what goes before may lose its time by what comes next
        float hasty = lazy.Deeds.Where(d => !d.Leap && d.HitRow >= from - 2 * world.Beat && d.HitRow < to)
            .Sum(d => d.Window < DemandChecks.LeastTime ? 4 : d.Window < Time ? 0.3f : 0);
        return MathF.Abs(asked - wanted) * 4                          // as much to do as the plan wants
            + Math.Max(0, rest - LongestRest + 0.3f) * 4              // never idle for long
            + offBeat * 0.9f                                          // with the music
            + far * 0.8f                                              // a way out in the next lane
            + hasty                                                   // time to begin a swipe
            + Narrowness(lazy.Board, (int)from, (int)to) * 0.8f       // a choice of lanes
            + (next.Phrase is { HasFilling: true, Filling: Filling.Gaps } ? 0.4f : 0) // mere gaps look alike in every world
            + Math.Max(0, next.Phrase.Difficulty - 2.5f - 2.5f * wanted) * 0.6f // hard phrases in busy parts
            + (next.Phrase.Difficulty >= 6 && wanted < 1.4f ? 1 : 0); // and the hardest in finales
    }

    /// <summary>How many lanes the rows with something deadly lack to two open ones: two leave a choice.</summary>
    static float Narrowness(PathBoard board, int from, int to)
    {
        float sum = 0, count = 0;
        for (int at = from; at < to; at++)
        {
            var tiles = Enumerable.Range(0, LevelText.Lanes).Select(lane => board.At(at, lane)).ToList();
            if (tiles.All(t => t is null or { Kill: Kill.None })) continue;
            sum += Math.Max(0, 2 - tiles.Count(t => t is { Kill: Kill.None, Rule.Floor: true }));
            count++;
        }
        return count == 0 ? 0 : sum / count;
    }
}
