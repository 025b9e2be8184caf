namespace Fivelane.Engine;

public enum GridArrangement { Horizontal, Vertical, CellSnap }

public enum GridSorting { Tree, ByX, ByY }

/// <summary>Places the active children of its object in cells. A screen may derive its own layout from it.</summary>
public class GridLayout : Component
{
    const float SpringStrength = 15;

    public float CellWidth = 200, CellHeight = 200;
    public GridArrangement Arrangement;
    /// <summary>Children in a line before the next begins; 0 sets no limit.</summary>
    public int PerLine;
    public Pivot Pivot = Pivot.TopLeft;
    public GridSorting Sorting;
    /// <summary>Children glide to their places.</summary>
    public bool IsSmooth;
    /// <summary>A new child gets its place at once. Off where code still writes an order into the positions.</summary>
    public bool PlacesNewChildren;
    /// <summary>Asks for a new layout in the next frame.</summary>
    public bool RepositionNow = true;

    /// <summary>Places all children now.</summary>
    public void Reposition()
    {
        var children = new List<Transform>();
        foreach (var child in Transform.Children)
            if (child.Exists() && child.Object.ActiveSelf) children.Add(child);
        if (Sorting == GridSorting.ByX) children = [.. children.OrderBy(static c => c.LocalPosition.X)];
        if (Sorting == GridSorting.ByY) children = [.. children.OrderByDescending(static c => c.LocalPosition.Y)];
        ResetPosition(children);
    }

    /// <summary>Gives each child its place, in the given order.</summary>
    protected virtual void ResetPosition(List<Transform> children)
    {
        RepositionNow = false;
        int x = 0, y = 0, mostX = 0, mostY = 0;
        foreach (var child in children)
        {
            var place = child.LocalPosition;
            Place(child, Arrangement switch
            {
                GridArrangement.Horizontal => new Vector3(x * CellWidth, -y * CellHeight, place.Z),
                GridArrangement.Vertical => new Vector3(y * CellWidth, -x * CellHeight, place.Z),
                _ => new Vector3(Snap(place.X, CellWidth), Snap(place.Y, CellHeight), place.Z),
            });
            (mostX, mostY) = (Math.Max(mostX, x), Math.Max(mostY, y));
            if (++x >= PerLine && PerLine > 0) (x, y) = (0, y + 1);
        }
        if (Pivot == Pivot.TopLeft || Arrangement == GridArrangement.CellSnap) return;
        var (columns, rows) = Arrangement == GridArrangement.Horizontal ? (mostX, mostY) : (mostY, mostX);
        var share = Pivot.Share();
        var shift = new Vector3(columns * CellWidth * share.X, -rows * CellHeight * (1 - share.Y), 0);
        foreach (var child in children) Shift(child, -shift);

        static float Snap(float v, float cell) => cell > 0 ? MathF.Round(v / cell) * cell : v;
    }

    /// <summary>Moves a child to its place: at once, or by a spring where the grid is smooth.</summary>
    protected void Place(Transform child, Vector3 to)
    {
        if (IsSmooth && IsRunning) SpringMove.Begin(child.Object, to, SpringStrength);
        else child.LocalPosition = to;
    }

    /// <summary>Moves a child's place, where it is on its way too.</summary>
    protected static void Shift(Transform child, Vector3 by)
    {
        if (child.Object.GetComponent<SpringMove>() is { IsRunning: true } spring) spring.Target += by;
        else child.LocalPosition += by;
    }

    protected internal override void OnEnable() => Transform.ChildAdded += OnChildAdded;
    protected internal override void OnDisable() => Transform.ChildAdded -= OnChildAdded;

    protected internal override void OnLateUpdate()
    {
        if (RepositionNow) Reposition();
    }

    void OnChildAdded()
    {
        if (PlacesNewChildren) Reposition();
    }
}
