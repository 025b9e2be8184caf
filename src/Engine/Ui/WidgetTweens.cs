namespace Fivelane.Engine;

/// <summary>Fades the widget on its object, and everything below it.</summary>
public sealed class AlphaTween : Tween
{
    public float From = 1, To = 1;

    protected override void Apply(float share)
    {
        if (GetComponent<Widget>() is { } widget) widget.Alpha = From + (To - From) * share;
    }
}

public sealed class WidthTween : Tween
{
    public int From = 100, To = 100;

    protected override void Apply(float share)
    {
        if (GetComponent<Widget>() is { } widget) widget.Width = (int)MathF.Round(From + (To - From) * share);
    }
}

/// <summary>Fills the picture on its object.</summary>
public sealed class FillTween : Tween
{
    public float From, To = 1;

    protected override void Apply(float share)
    {
        if (GetComponent<PictureWidget>() is { } picture) picture.FillAmount = From + (To - From) * share;
    }
}
