namespace Fivelane.Game;

/// <summary>What all rankings do: wait for the players, show them, and ask for a name who has none.</summary>
public abstract class RankingView<TWidgets, TItem>(string id) : View<TWidgets>(id) where TWidgets : Widgets where TItem : LeaderboardItem
{
    protected RankingList<TItem>? list { get; private set; }

    /// <param name="ownRowOpens">which screen a touch on the player's own row opens</param>
    /// <param name="hasOwnAbove">his own result stands above the list as well</param>
    protected void Begin(ScrollView rows, Func<string>? ownRowOpens = null, bool hasOwnAbove = false)
    {
        list = new(rows, ownRowOpens ?? (static () => ViewNames.DialogChangeNameViewModule), hasOwnAbove);
        PlayerName.Changed += OnNameChanged;
        LeaderboardNetwork.EnsureFlagPictures(list.ShowFlags);
    }

    public override void OnHide()
    {
        PlayerName.Changed -= OnNameChanged;
        list = null;
        base.OnHide();
    }

    /// <param name="ask">One of the questions of <see cref="LeaderboardNetwork"/>.</param>
    protected void Ask(Action<Action<IReadOnlyList<LeaderboardEntry>?>> ask)
    {
        var asked = list;
        UITools.WaitFor(ask, players =>
        {
            if (asked != list) return; // it was closed meanwhile
            if (players is null)
            {
                Tell(Texts.RankingFailed, Close);
                return;
            }
            list!.FillRows(players);
            OnFilled();
            if (PrefsStore.GetValue(PrefsKey.KEY_LEADERBOARD_NAME, "").Length == 0) Views.Open(ViewNames.DialogChangeNameViewModule);
            else OnRead();
        }, () =>
        {
            if (asked == list && list!.Rows.Count == 0) Close();
        });
    }

    /// <summary>The rows are there.</summary>
    protected virtual void OnFilled() { }

    /// <summary>And nothing lies over them.</summary>
    protected virtual void OnRead() { }

    /// <summary>The own row follows at once, wherever it is.</summary>
    protected virtual void OnNameChanged(string name, string pic) => list?.MyRow?.ChangeUserName(pic, name, isMe: true);

    [Click("close")]
    protected void OnCloseClicked() => Close();

    protected static void Tell(int text, Action? then = null) => Tell(LanguageManager.GetText(text), then, tall: false);
    protected static void Tell(string text, Action? then, bool tall) => UITools.ShowYesDialog(text, LanguageManager.GetText(Texts.Ok), then, tall);
}
