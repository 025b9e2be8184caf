namespace Fivelane.Game;

/// <summary>What the count of pieces does: new ones rise beside it, then it runs up, else it rests.</summary>
public enum FragAnimState { CHANGE_BEFORE, CHANGE, NORMAL }

/// <summary>The pieces that the player has of those that the shown hero costs. It begins with the count that he saw last.</summary>
public sealed class RoleFragCollectMono : Component
{
    SceneObject bar = null!;
    Sprite mSpriteBar = null!;
    CountUp mLabelNum = null!;
    ItemChange mLabelEffect = null!;
    int targetNum;

    public FragAnimState animState { get; private set; } = FragAnimState.NORMAL;

    static RoleFragCollectDataModule Data => Modules.Get<RoleFragCollectDataModule>();

    /// <summary>Takes the new count, and counts up to it. What was spent is gone at once.</summary>
    public void RefreshProgress()
    {
        targetNum = Data.baselineFragments = Data.FragmentCount;
        PlayAni();
    }

    /// <summary>The count stays; another hero has another price. The ball that everybody has costs nothing.</summary>
    public void RefreshProgressNum()
    {
        bar.SetActive(Data.CurrentRole != RoleKind.DefaultBall);
        if (mLabelNum.Value < 0) mLabelNum.Set(Data.baselineFragments);
        mLabelNum.Changed = Draw;
        Draw(mLabelNum.Value);
    }

    protected override void OnCreate()
    {
        var parts = UITools.BuildChildMap(Object);
        bar = parts["progress"];
        mSpriteBar = parts["progress_bar"].GetComponent<Sprite>()!;
        mLabelNum = parts["label_num"].GetComponent<CountUp>()!;
        mLabelEffect = parts["label_add_num"].GetComponent<ItemChange>()!;
    }

    protected override void OnStart() => RefreshProgress();

    void PlayAni()
    {
        int gain = targetNum - mLabelNum.Value;
        animState = gain > 0 ? FragAnimState.CHANGE_BEFORE : FragAnimState.NORMAL;
        if (gain > 0) mLabelEffect.Show(gain, CountToTarget);
        else mLabelNum.Set(targetNum);
    }

    void CountToTarget()
    {
        if (animState != FragAnimState.CHANGE_BEFORE) return; // spent meanwhile
        animState = FragAnimState.CHANGE;
        mLabelNum.RunTo(targetNum, () =>
        {
            if (animState == FragAnimState.CHANGE) animState = FragAnimState.NORMAL; // else more pieces have come meanwhile
        });
    }

    void Draw(int count)
    {
        int required = Data.roleRecords[Data.CurrentRole].requiredFragments;
        mSpriteBar.FillAmount = MathF.Min(1, (float)count / required);
        mLabelNum.GetComponent<Label>()!.Write($"{count}/{required}");
    }
}
