using Fivelane.Engine;

namespace Fivelane.Levels;

/// <summary>
/// Watches what the running game draws for things that stand between the eye and the ball, or before the path that comes next. It takes the place
/// of the window, and shows nothing.
/// </summary>
sealed class OpenView : NullDevice
{
    /// <summary>Rows ahead that scenery must leave open, and seconds for which a gate may cover the ball that rolls through it.</summary>
    const int RowsAhead = 12;
    const float Blink = 0.12f;

    /// <summary>Height of a tile's face and how much the ball's borders lie beside its middle.</summary>
    const float Face = -0.05f, Border = 0.3f;

    static readonly Vector3[] parts = [default, new(Border, 0, 0), new(-Border, 0, 0), new(0, 0, -Border), new(0, Border, Border)];

    readonly SortedDictionary<int, string> found = [];
    float covered;
    int lastRow;

    /// <summary>"the ball is hidden in row 18 (column)" and more of that kind, or nothing.</summary>
    public override string ToString() => string.Join(", ", found.Values);

    public void Clear()
    {
        found.Clear();
        (covered, lastRow) = (0, 0);
    }

    public override void DrawMeshes(in Eye eye, ReadOnlySpan<DrawRun> runs, ReadOnlySpan<Instance> instances)
    {
        if (!GameManager.GameStarted || !Ball.IsTrackable) return;
        var from = eye.Position;
        int row = Ball.RowNum;
        if (row >= LevelDesigner.CurrentWorldData.Length) return; // the tape flies
        string? cover = null;
        foreach (var run in runs)
        {
            bool isScenery = run.Stage == DrawStage.Scenery;
            if (!isScenery && !MaterialPaint.Of(run.Material).Shader.Bows) continue; // the ball itself, and what can be seen through
            foreach (ref readonly var instance in instances.Slice(run.First, run.Count))
            {
                var thing = new Obstacle(run.Mesh, instance);
                if (HidesBall(thing, from)) cover = run.Mesh.Name;
                if (isScenery && row != lastRow && HidesPath(thing, row, from))
                    found.TryAdd(row, $"scenery hides the path before row {row} ({run.Mesh.Name})");
            }
        }
        lastRow = row;
        covered = cover is null ? 0 : covered + Time.Delta;
        if (covered > Blink) found.TryAdd(row, $"the ball is hidden in row {row} ({cover})");
    }

    static bool HidesBall(Obstacle thing, Vector3 eye)
    {
        int hidden = 0;
        foreach (var part in parts)
            if (thing.Hides(Ball.Position + part, eye)) hidden++;
        return hidden > parts.Length / 2;
    }

    static bool HidesPath(Obstacle thing, int row, Vector3 eye)
    {
        for (int ahead = 1; ahead <= RowsAhead; ahead++)
            for (int lane = 0; lane < LevelText.Lanes; lane++)
                if (TileBoard.Present.IsRowOnBoard(row + ahead) && TileBoard.Present.TileAt(row + ahead, lane) is { IsGeoDisplayed: true }
                    && thing.Hides(new Vector3(lane + 0.5f, row + ahead + 0.5f, Face), eye)) return true;
        return false;
    }
}
