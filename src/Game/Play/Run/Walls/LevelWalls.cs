namespace Fivelane.Game;

/// <summary>Marks across the path at fixed parts of a world. They open as the ball comes near and count when it rolls through.</summary>
public abstract class LevelWalls(PoolKind kind)
{
    sealed class Wall(PathMark mark, float row)
    {
        public readonly PathMark Mark = mark;
        public readonly float Row = row;
        public bool Passed;
    }

    readonly List<Wall> walls = [];
    int nextWall;

    /// <summary>Parts of the world, 0 to 1, at which walls stand.</summary>
    protected abstract IReadOnlyList<float> Fractions { get; }

    /// <summary>Places the walls; old ones go back first.</summary>
    public void CreateWalls()
    {
        DestroyWalls();
        foreach (float part in Fractions)
        {
            float row = (int)(LevelDesigner.WorldLength * part) + 0.5f;
            walls.Add(new Wall(PathMark.Take(kind, row), row));
        }
        nextWall = 0;
    }

    public void DestroyWalls()
    {
        foreach (var wall in walls) wall.Mark.Return();
        walls.Clear();
    }

    /// <summary>After a revive only the walls ahead are of interest.</summary>
    public void HidePassedWalls()
    {
        foreach (var wall in walls)
            if (wall.Passed) wall.Mark.Hide();
    }

    /// <summary>The next wall stands in the row of a place.</summary>
    public bool IsAtWall(Vector3 place) => nextWall < walls.Count && PathMark.IsAt(walls[nextWall].Row, place);

    public void ReachWallBefore()
    {
        if (nextWall >= walls.Count) return;
        Log.Message("ReachBefore");
        walls[nextWall].Mark.Announce();
    }

    public void ReachWall()
    {
        if (nextWall >= walls.Count) return;
        var wall = walls[nextWall++];
        wall.Passed = true;
        wall.Mark.Pass();
        OnPassed();
    }

    protected virtual void OnPassed() { }
}
