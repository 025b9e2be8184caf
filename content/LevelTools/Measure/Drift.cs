namespace Fivelane.Levels;

/// <summary>
/// How far the music gets ahead of the rows where toys slow, speed or throw back the ball, as far as the tiles tell. It is what
/// <see cref="RunClock"/> measures in a run, foreseen for planners.
/// </summary>
public sealed class Drift
{
    readonly float[] ahead;

    public Drift(PathBoard board, LevelWorld world)
    {
        ahead = new float[board.Rows + 1];
        float pace = 1;
        for (int row = 0, end = 0; row < board.Rows; row++)
        {
            var toys = Enumerable.Range(0, LevelText.Lanes).Select(lane => board.At(row, lane)).OfType<PathTile>().ToList();
            var rules = world.RulesAt(row);
            if (row >= end) pace = 1;
            if (pace == 1 && toys.Find(t => t.Rule.Toy is Toy.Slow or Toy.Fast && t.Rule.Jump == 0) is { } plate)
            {
                pace = rules.PaceFrom((TileVal)plate.Rule.Id);
                end = row + rules.RowsAtOtherSpeed(pace > 1);
            }
            // who can go round a throwing plate does
            bool isThrown = toys.Exists(t => t.Rule.Toy == Toy.ThrowBack) && toys.TrueForAll(t => t.Rule.Toy == Toy.ThrowBack || t.Kill != Kill.None);
            if (isThrown) Throws.Add(row);
            ahead[row + 1] = ahead[row] + 1 / pace - 1 + (isThrown ? 2 * rules.RowsThrownBack : 0);
        }
    }

    /// <summary>Rows that throw back whoever comes.</summary>
    public List<int> Throws { get; } = [];

    /// <summary>Rows by which the music is ahead at a place on the path.</summary>
    public float At(float row)
    {
        int whole = Math.Clamp((int)row, 0, ahead.Length - 2);
        return ahead[whole] + (ahead[whole + 1] - ahead[whole]) * Math.Clamp(row - whole, 0, 1);
    }

    /// <summary>How much longer than usual the ball takes for a row.</summary>
    public float Stretch(float row) => 1 + At((int)row + 1) - At((int)row);
}
