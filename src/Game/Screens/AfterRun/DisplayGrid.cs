namespace Fivelane.Game;

/// <summary>Uncovers a picture: the rows of tiles that lie on it go one after the other, from the first child on.</summary>
public sealed class DisplayGrid : Component
{
    /// <summary>What is uncovered in a second, as a share of the whole.</summary>
    public float Speed = 0.6f;

    Action? finished;

    /// <summary>What is still covered.</summary>
    float amount = 1;
    bool isPlaying;

    int Rows => Transform.Children.Count;
    int RowsGone => MathUtils.FloorToInt((1 - amount) * Rows + 0.001f);

    /// <summary>Called once when all of it is to be seen.</summary>
    public void SetFinished(Action handler) => finished = handler;

    /// <summary>Covers the picture again.</summary>
    public void ResetToBeginning()
    {
        (amount, isPlaying) = (1, false);
        foreach (var tile in Object.GetComponentsBelow<Tween>()) tile.ResetToStart();
    }

    public void Play()
    {
        if (isPlaying) return;
        isPlaying = true;
        if (amount == 1) Uncover(0); // the first goes at once
    }

    protected override void OnUpdate()
    {
        if (!isPlaying) return;
        int gone = RowsGone;
        amount = MathF.Max(0, amount - Time.UnscaledDelta * Speed);
        for (int row = gone + 1; row <= RowsGone && row < Rows; row++) Uncover(row);
        if (amount > 0) return;
        isPlaying = false;
        finished?.Invoke();
    }

    void Uncover(int row)
    {
        UiSounds.Play("Uncover");
        foreach (var tile in Transform.Children[row].Object.GetComponentsBelow<Tween>()) tile.PlayForward();
    }
}
