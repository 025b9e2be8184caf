namespace Fivelane.Engine;

/// <summary>
/// Finds places for rectangles on a page. It knows the lower rim of what is taken,
/// as steps from left to right, and puts each rectangle where it reaches down least.
/// </summary>
sealed class FreeRoom(int size)
{
    readonly record struct Step(int Left, int Top, int Width);

    readonly List<Step> rim = [new(0, 0, size)];

    /// <summary>The upper left corner of a place that is taken from now on, or null.</summary>
    public (int Left, int Top)? Take(int width, int height)
    {
        int best = -1, lowest = size + 1;
        for (int i = 0; i < rim.Count; i++)
            if (TopOver(i, width) is { } top && top + height < lowest) (best, lowest) = (i, top + height);
        if (best < 0) return null;
        int left = rim[best].Left;
        rim.Insert(best, new Step(left, lowest, width));
        CutBehind(best);
        return (left, lowest - height);
    }

    /// <summary>Where a rectangle may begin that starts at a step, or null when it is too wide.</summary>
    int? TopOver(int first, int width)
    {
        if (rim[first].Left + width > size) return null;
        int top = 0;
        for (int i = first, left = width; left > 0; left -= rim[i++].Width) top = Math.Max(top, rim[i].Top);
        return top;
    }

    /// <summary>Takes from the steps behind a new one what now lies above it.</summary>
    void CutBehind(int added)
    {
        int end = rim[added].Left + rim[added].Width;
        while (added + 1 < rim.Count && rim[added + 1] is var next && next.Left < end)
        {
            rim.RemoveAt(added + 1);
            int rest = next.Left + next.Width - end;
            if (rest > 0) rim.Insert(added + 1, new Step(end, next.Top, rest));
        }
    }
}
