namespace Fivelane.Game;

/// <summary>
/// The bar of a run's progress (style "progress"): it fills within a second, the ball at its head and the number beside it, and then marks a
/// new best. What the best was before stands pale behind.
/// </summary>
public sealed class ResultProgressBarMono : Component
{
    const float Seconds = 1;

    /// <summary>The bar's ends are round; the mark stays between them.</summary>
    const int RoundEnds = 7;

    Sprite fill = null!, history = null!;
    Transform head = null!, mark = null!;
    Label? number;
    string unit = "";
    int percent, best;
    float elapsed = Seconds;

    public int Width => GetComponent<Widget>()!.Width;

    /// <param name="number">Counts along, with the unit behind it.</param>
    public void Show(int percent, int best, Label? number, string unit = "")
    {
        (this.percent, this.best, this.number, this.unit, elapsed) = (percent, best, number, unit, 0);
        history.FillAmount = best / 100f;
        mark.Object.SetActive(false);
        mark.LocalPosition = mark.LocalPosition with { X = MathF.Round((percent / 100f - 0.5f) * (Width - RoundEnds)) };
        Fill(0);
    }

    protected override void OnCreate()
    {
        var parts = UITools.BuildChildMap(Object);
        (fill, history) = (parts["fore_current"].GetComponent<Sprite>()!, parts["fore_history"].GetComponent<Sprite>()!);
        (head, mark) = (parts["head"].Transform, parts["sprite_new_score"].Transform);
    }

    protected override void OnUpdate()
    {
        if (elapsed >= Seconds) return;
        elapsed += Time.Delta;
        Fill(Curve.EaseOut.At(MathF.Min(1, elapsed / Seconds)) * percent / 100);
        if (elapsed < Seconds || percent <= best) return;
        mark.Object.SetActive(true);
        mark.GetComponent<PlayTween>()!.Play();
        UiSounds.Play("Best");
    }

    void Fill(float share)
    {
        fill.FillAmount = share;
        head.LocalPosition = new Vector3((share - 0.5f) * fill.Width, 0, 0);
        number?.Write(MathF.Round(share * 100) + unit);
    }
}
