namespace Fivelane.Game;

/// <summary>The rows of a ranking in a list, with a gap where players are left out.</summary>
public sealed class RankingList(ScrollView list, string unit, bool hasStreak)
{
    const float Spacing = 140, Gap = 40;

    readonly List<LeaderboardItem> rows = [];

    public bool IsEmpty => rows.Count == 0;

    /// <summary>The player's own row, when he is among them.</summary>
    public LeaderboardItem? Mine { get; private set; }
    public RankingRow? MyRow { get; private set; }

    /// <summary>Which screen a touch on it opens.</summary>
    public Func<string> OwnRowOpens { get; init; } = static () => ViewNames.DialogChangeNameViewModule;

    public void Fill(IReadOnlyList<RankingRow> players)
    {
        foreach (var row in rows) SceneObject.Destroy(row.Root);
        rows.Clear();
        (Mine, MyRow) = (null, null);
        float y = list.Panel.LocalCorners.TopRight.Y - Spacing / 2;
        for (int i = 0; i < players.Count; i++)
        {
            var item = Widgets.Make<LeaderboardItem>(list.Transform);
            item.Show(players[i], unit, hasStreak);
            bool isAfterGap = i > 0 && players[i].Rank > players[i - 1].Rank + 1;
            item.dots.SetActive(isAfterGap);
            if (isAfterGap) y -= Gap;
            item.Root.Transform.LocalPosition = new Vector3(0, y, 0);
            item.Root.GetComponent<Button>()!.Enabled = players[i].IsMe;
            if (players[i].IsMe)
            {
                (Mine, MyRow) = (item, players[i]);
                item.Root.GetComponent<Button>()!.SetClick(() => Singleton<ViewManager>.Instance.Open(OwnRowOpens()));
            }
            rows.Add(item);
            y -= Spacing;
        }
        list.ResetPosition();
    }

    /// <summary>Pictures may have come to where letters stood.</summary>
    public void ShowFlags()
    {
        foreach (var row in rows)
            if (row.Root.Exists()) row.pic.Show(row.pic.Code);
    }

    /// <summary>Follows the player's new name at once, wherever he is in the list.</summary>
    public void Rename(string name, string flag) => Mine?.ShowName(name, flag);
}
