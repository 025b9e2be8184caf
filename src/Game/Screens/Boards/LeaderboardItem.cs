using System.Globalization;

namespace Fivelane.Game;

/// <summary>A player's row of the ranking over all worlds.</summary>
public record LeaderboardItem(
    Sprite bg, Sprite rank_bg, Label rank, Sprite first, Flag pic, Label name,
    Label crowns, Label diamonds, Label score, SceneObject dots) : Widgets
{
    const int Far = 10_000, Farther = 1_000_000;
    const float Outline = 2;

    static readonly Color
        own = Color.Bytes(246, 167, 55), ownRank = Color.Bytes(236, 71, 71),
        highlight = Color.Bytes(255, 222, 3), plain = Color.Bytes(37, 42, 87);

    public virtual void SetItemData(LeaderboardEntry entry)
    {
        if (entry.IsMe) (bg.Color, rank_bg.Color) = (own, ownRank);
        bool isFirst = entry.GlobalNum == 1;
        first.Object.SetActive(isFirst);
        rank_bg.Object.SetActive(!isFirst);
        rank.Object.SetActive(!isFirst);
        rank.Write(RankText(entry.GlobalNum));
        crowns.Write(entry.Crown);
        diamonds.Write(entry.Diamonds);
        score.Write(entry.Score);
        ChangeUserName(entry.Pic, entry.Name, entry.IsMe);
    }

    /// <summary>The player's own row shows what he has chosen, whether the server knows it already or not.</summary>
    public void ChangeUserName(string pic, string name, bool isMe)
    {
        this.name.Write(isMe ? PrefsStore.GetValue(PrefsKey.KEY_LEADERBOARD_NAME, name) : name);
        this.pic.Show(isMe && PlayerName.Flag != PlayerName.NoFlag ? PlayerName.Flag : pic);
    }

    public void ChangeCrownsColor(bool highlighted) => Paint(crowns, highlighted);
    public void ChangeDiammodsColor(bool highlighted) => Paint(diamonds, highlighted);
    public void ChangePassLevelColor(bool highlighted) => Paint(score, highlighted);

    /// <summary>Between this row and the one above are players who are left out.</summary>
    public void ShowDotDot(bool show) => dots.SetActive(show);

    /// <summary>Gold that can be read on white, or ink.</summary>
    protected static void Paint(Label figure, bool highlighted) =>
        (figure.Color, figure.EffectColor, figure.Outline) = (highlighted ? highlight : plain, plain, highlighted ? Outline : 0);

    /// <summary>12.3K, 1.25M</summary>
    protected virtual string RankText(long rank) => rank >= Farther ? (rank / (float)Farther).ToString("0.00", CultureInfo.InvariantCulture) + "M"
        : rank >= Far ? (rank / 1000f).ToString("0.0", CultureInfo.InvariantCulture) + "K" : rank.ToString(CultureInfo.InvariantCulture);
}

/// <summary>The same for one world. Figures that can't be better are gold.</summary>
public sealed record SingleLeaderboardItem(
    Sprite bg, Sprite rank_bg, Label rank, Sprite first, Flag pic, Label name,
    Label crowns, Label diamonds, Label score, Label streak, SceneObject dots)
    : LeaderboardItem(bg, rank_bg, rank, first, pic, name, crowns, diamonds, score, dots)
{
    const int LastRank = 50_000, LongestStreak = 999, FullScore = 100;

    public override void SetItemData(LeaderboardEntry entry)
    {
        base.SetItemData(entry);
        int longest = (entry as SingleLeaderboardEntry)?.Multikill ?? 0;
        score.Write(entry.Score + "%");
        streak.Write(Math.Min(longest, LongestStreak));
        var most = Singleton<TableRegistry>.Instance.GetLevelTable().GetById(WorldNumbers.Last)!;
        ChangeCrownsColor(entry.Crown >= most.crownCount);
        ChangeDiammodsColor(entry.Diamonds >= most.diamondCount);
        ChangePassLevelColor(entry.Score >= FullScore);
        ChangeContinuityLevelColor(longest > 0);
    }

    public void ChangeContinuityLevelColor(bool highlighted) => Paint(streak, highlighted);

    /// <summary>Behind so many nobody counts any more. Who has never rolled there has no place.</summary>
    protected override string RankText(long rank) => rank < 1 ? "–" : rank > LastRank ? LastRank + "+" : rank.ToString(CultureInfo.InvariantCulture);
}
