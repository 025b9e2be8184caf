namespace Fivelane.Game;

/// <summary>Lights the marks along a bar as its fill reaches them. They lie below it in the layout, each where it belongs.</summary>
public sealed class FillMarks : Component
{
    int lit;

    protected override void OnUpdate()
    {
        var bar = GetComponent<Sprite>()!;
        float reached = (bar.FillAmount - 0.5f) * bar.Width + 0.5f;
        for (; lit < Transform.Children.Count && Transform.Children[lit] is var mark && mark.LocalPosition.X <= reached; lit++)
            mark.Object.GetComponent<Sprite>()!.Color = Color.White;
    }
}
