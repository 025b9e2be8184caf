using System.Globalization;

namespace Fivelane.Game;

/// <summary>A player's row of a ranking.</summary>
public sealed record LeaderboardItem(Sprite bg, Sprite rank_bg, Label rank, SceneObject first, Flag pic, Label name, Label crowns, Label diamonds, Label score, Label streak, SceneObject streak_bg, SceneObject dots) : Widgets
{
    const int Far = 10_000, Farther = 1_000_000;

    static readonly Color own = Color.Bytes(0xf9, 0xa8, 0x37), ownRank = Color.Bytes(0xec, 0x47, 0x47);

    /// <param name="unit">stands behind the score</param>
    public void Show(RankingRow row, string unit, bool hasStreak)
    {
        if (row.IsMe) (bg.Color, rank_bg.Color) = (own, ownRank);
        first.SetActive(row.Rank == 1);
        rank_bg.Object.SetActive(row.Rank != 1);
        rank.Write(Short(row.Rank));
        ShowName(row.IsMe ? PrefsStore.GetValue(PrefsKey.KEY_LEADERBOARD_NAME, row.Name) : row.Name, row.IsMe && PlayerName.Flag != PlayerName.NoFlag ? PlayerName.Flag : row.Pic);
        crowns.Write(row.Crown);
        diamonds.Write(row.Diamonds);
        score.Write(row.Score + unit);
        streak.Write(row.Multikill);
        streak_bg.SetActive(hasStreak);
    }

    public void ShowName(string name, string flag)
    {
        this.name.Write(name);
        pic.Show(flag);
    }

    /// <summary>12.3K, 1.25M</summary>
    static string Short(long rank) => rank >= Farther ? (rank / (double)Farther).ToString("0.00", CultureInfo.InvariantCulture) + "M"
        : rank >= Far ? (rank / 1000d).ToString("0.0", CultureInfo.InvariantCulture) + "K" : rank.ToString(CultureInfo.InvariantCulture);
}
