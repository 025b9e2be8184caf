namespace Fivelane.Game;

/// <summary>Things in full lines; what is left over stands in the middle of the last one.</summary>
public sealed class CentredGrid : GridLayout
{
    protected override void ResetPosition(List<Transform> children)
    {
        base.ResetPosition(children);
        int left = children.Count > PerLine ? children.Count % PerLine : 0;
        if (left == 0) return;
        var aside = new Vector3((PerLine - left) * CellWidth / 2, 0, 0);
        foreach (var child in children[^left..]) Shift(child, aside);
    }
}
