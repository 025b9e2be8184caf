namespace Fivelane.Game;

/// <summary>
/// What a gift holds, thing by thing, and above them in "label_explain" what it is for. The things lie in "grid", each with its count in a
/// label below it.
/// </summary>
public sealed class RewardPanel : Component
{
    /// <summary>The size of several things beside each other, and the share of the screen's width that a line of them takes.</summary>
    const float Together = 0.55f, Line = 2;
    const int InLine = 3;

    /// <summary>Between the things and the words above them.</summary>
    const float Gap = 24;

    /// <param name="things">Each item and how many of it.</param>
    /// <param name="percent">For getting so far; 0 says nothing.</param>
    /// <param name="isAlone">Things may take more than one line.</param>
    public void Show(IReadOnlyList<(int Item, int Count)> things, int percent = 0, bool isAlone = true)
    {
        var parts = UITools.BuildChildMap(Object);
        var grid = parts["grid"].GetComponent<GridLayout>()!;
        for (int i = 0; i < grid.Transform.Children.Count; i++)
        {
            var thing = grid.Transform.Children[i].Object;
            thing.SetActive(i < things.Count);
            if (i >= things.Count) continue;
            thing.GetComponent<Sprite>()!.SpriteName = ItemPictures.Of(things[i].Item);
            thing.Transform.Children[0].Object.GetComponent<Label>()!.Write($"× {things[i].Count}");
        }
        grid.PerLine = isAlone ? InLine : things.Count;
        int lines = (things.Count + grid.PerLine - 1) / grid.PerLine;
        float size = things.Count == 1 && isAlone ? 1 : isAlone ? Together : MathF.Min(Together, Line / things.Count);
        grid.Transform.LocalScale = new Vector3(size, size, 1);
        grid.Reposition();
        var words = parts["label_explain"].GetComponent<Label>()!;
        words.Object.SetActive(percent > 0);
        words.Say(Texts.Percent, percent);
        words.Transform.LocalPosition = new Vector3(0, lines * grid.CellHeight * size / 2 + Gap, 0);
        Object.SetActive(true);
    }
}
