namespace Fivelane.Levels;

/// <summary>Turns the signs of phrases into a world's own tile codes.</summary>
public sealed class Palette(LevelWorld world, int seed)
{
    static readonly Dictionary<char, TileVal> common = new()
    {
        ['.'] = TileVal.Empty, ['-'] = TileVal.Ground, ['^'] = TileVal.Jump, ['o'] = TileVal.Pickup, ['O'] = TileVal.PickupJump, ['\''] = TileVal.PickupAirBig,
        ['*'] = TileVal.PickupStarGround, ['X'] = TileVal.PickupStarJump, ['"'] = TileVal.PickupCrownAirBig, [':'] = TileVal.GroundFragileRow,
        ['='] = TileVal.GroundEdgedTop, ['_'] = TileVal.GroundEdgedBottom, ['A'] = TileVal.MoverForwards, ['<'] = TileVal.MoverLeft, ['>'] = TileVal.MoverRight,
        ['L'] = TileVal.EnemyLaser, ['s'] = TileVal.GroundTileLeft, ['z'] = TileVal.GroundTileRight,
    };

    /// <summary>The plainest code for every sign, for trying out phrases away from any world.</summary>
    static readonly (char Sign, int Code)[] classic =
    [
        ('r', 21), ('T', 29), ('f', 45), ('F', 47), ('(', 101), (')', 102), ('[', 105), (']', 106), ('c', 9), ('C', 10), ('q', 41), ('p', 42), ('G', 51), ('W', 53),
        ('!', 255), ('d', 117),
    ];

    readonly Dictionary<char, int[]> chosen = [];
    readonly Random random = new(seed);

    /// <summary>Lays down which codes a sign stands for.</summary>
    public void Set(char sign, int[] codes) => chosen[sign] = codes;

    public void UseClassic()
    {
        foreach (var (sign, code) in classic) Set(sign, [code]);
    }

    /// <summary>Forgets the choices that were not laid down, so that another section looks different.</summary>
    public void Refresh(IReadOnlySet<char> keep)
    {
        foreach (char sign in chosen.Keys)
            if (!keep.Contains(sign)) chosen.Remove(sign);
    }

    /// <summary>Whether the world has its own piece for everything that gives the phrase its point.</summary>
    public bool Covers(Phrase phrase) =>
        phrase.Bars.SelectMany(bar => bar).SelectMany(line => line).Distinct().All(sign => !"cCfF!dG".Contains(sign) || Codes(sign).Length > 0);

    /// <summary>The five codes of a row of signs. Things with arms that the world lacks become single blocks on the same tiles.</summary>
    public int[] Row(string signs)
    {
        char[] row = signs.ToCharArray();
        for (int lane = 0; lane < row.Length; lane++)
            if (Arms(row[lane]) is { Length: > 0 } arms && Codes(row[lane]).Length == 0) BreakUp(row, lane, arms);
        return [.. row.Select(CodeOf)];
    }

    int CodeOf(char sign)
    {
        if (common.TryGetValue(sign, out var code) && !chosen.ContainsKey(sign)) return (int)code;
        int[] codes = Codes(sign);
        if (codes.Length == 0) codes = Codes(Substitute(sign));
        return codes.Length == 0 ? (int)TileVal.Ground : codes[random.Next(codes.Length)];
    }

    static void BreakUp(char[] row, int lane, int[] arms)
    {
        bool gate = row[lane] == 'G';
        row[lane] = gate ? '-' : 'r';
        foreach (int arm in arms)
            if (lane + arm is >= 0 and < LevelText.Lanes && row[lane + arm] is '-' or 'o' or ':') row[lane + arm] = gate ? 'T' : 'r';
    }

    static int[] Arms(char sign) => sign switch { '(' => [-1], ')' => [1], '[' => [-1, -2], ']' => [1, 2], 'W' or 'G' => [-1, 1], _ => [] };

    static char Substitute(char sign) => sign switch { 'c' or 'q' or 'p' => 'r', 'r' => 'T', 'T' => 'r', 'F' => '.', '!' => '^', _ => '-' };

    int[] Codes(char sign)
    {
        if (chosen.TryGetValue(sign, out int[]? codes)) return codes;
        int[] fitting = [.. TileRules.All.Where(rule => rule.Clear >= 8 && world.Codes.Contains(rule.Id) && Fits(rule, sign)).Select(rule => rule.Id)];
        random.Shuffle(fitting);
        return chosen[sign] = [.. fitting.Take(sign is 'r' or 'T' ? 2 : 1)];
    }

    static bool Fits(TileRule c, char sign)
    {
        if (c.Crumble != "" || c.Gem || c.Crown) return false;
        int[] sides = [.. c.Beside.Select(b => b.Lanes).Order()];
        bool low = c.Kill is Kill.Roll, tall = c.Kill is Kill.All or Kill.Tree, overhead = c.Kill is Kill.Air or Kill.Hover;
        return sign switch
        {
            'r' => low && sides.Length == 0 && c.Pool is not "crusher" and not "spotlight",
            'T' => tall && sides.Length == 0,
            'f' => overhead && c.Floor && sides.Length == 0,
            'F' => overhead && !c.Floor,
            '(' => (low || tall) && sides is [-1],
            ')' => (low || tall) && sides is [1],
            '[' => low && sides is [-2, -1],
            ']' => low && sides is [1, 2],
            'W' => (low || tall) && sides is [-1, 1],
            'G' => (overhead || c.Kill == Kill.None) && sides is [-1, 1],
            'c' => low && c.Pool == "crusher",
            'C' => c.Kill == Kill.None && c.Pool == "crusher",
            'q' => c.Kill == Kill.Roller && c.Slide == Sides.Left,
            'p' => c.Kill == Kill.Roller && c.Slide == Sides.Right,
            '!' => c.Jump == 8,
            'd' => !c.Floor && c.Kill == Kill.None && c.Clear < 19,
            _ => false,
        };
    }
}
