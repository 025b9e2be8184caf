namespace Fivelane.Game;

/// <summary>The rows of a ranking in a list, with a gap where players are left out.</summary>
/// <param name="hasOwnAbove">The player's own result stands above the list: who leads isn't there once more, right below it.</param>
public sealed class RankingList<TItem>(ScrollView list, Func<string> ownRowOpens, bool hasOwnAbove) where TItem : LeaderboardItem
{
    const float Spacing = 140, Gap = 40;

    readonly List<(TItem Item, LeaderboardEntry Entry)> rows = [];

    public IReadOnlyList<(TItem Item, LeaderboardEntry Entry)> Rows => rows;

    /// <summary>The player's own row, when he is among them.</summary>
    public TItem? MyRow { get; private set; }
    public LeaderboardEntry? MyEntry { get; private set; }

    public void FillRows(IReadOnlyList<LeaderboardEntry> players)
    {
        foreach (var (item, _) in rows) SceneObject.Destroy(item.Root);
        rows.Clear();
        (MyRow, MyEntry) = (null, null);
        var sharing = players.CountBy(static p => p.GlobalNum).ToDictionary();
        if (hasOwnAbove && players is [{ IsMe: true } leader, ..]) (MyEntry, players) = (leader, [.. players.Skip(1)]);
        float y = list.Panel.LocalCorners.TopRight.Y - Spacing / 2;
        for (int i = 0; i < players.Count; i++)
        {
            var item = Widgets.Make<TItem>(list.Transform);
            item.SetItemData(players[i]);
            bool isAfterGap = i > 0 && players[i - 1].GlobalNum is var before && players[i].GlobalNum > before + sharing[before];
            item.ShowDotDot(isAfterGap);
            if (isAfterGap) y -= Gap;
            item.Root.Transform.LocalPosition = new Vector3(0, y, 0);
            var button = item.Root.GetComponent<Button>()!;
            button.Enabled = players[i].IsMe;
            if (players[i].IsMe)
            {
                (MyRow, MyEntry) = (item, players[i]);
                button.SetClick(() => Views.Open(ownRowOpens()));
            }
            rows.Add((item, players[i]));
            y -= Spacing;
        }
        list.ResetPosition();
    }

    /// <summary>Pictures may have come to where letters stood.</summary>
    public void ShowFlags()
    {
        foreach (var (item, _) in rows)
            if (item.Root.Exists()) item.pic.Show(item.pic.Code);
    }
}
