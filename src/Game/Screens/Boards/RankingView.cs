namespace Fivelane.Game;

/// <summary>What all rankings do: wait for the players, show them, and ask for a name who has none.</summary>
public abstract class RankingView<TWidgets>(string id) : View<TWidgets>(id) where TWidgets : Widgets
{
    protected RankingList? list { get; private set; }

    protected void Begin(RankingList list)
    {
        this.list = list;
        PlayerName.Changed += list.Rename;
        FlagPictures.Fetch(list.ShowFlags);
    }

    public override void OnHide()
    {
        PlayerName.Changed -= list!.Rename;
        list = null;
        base.OnHide();
    }

    /// <param name="ask">One of the questions of <see cref="Rankings"/>.</param>
    protected void Ask(Action<Action<IReadOnlyList<RankingRow>?>> ask)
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
            list!.Fill(players);
            if (PrefsStore.GetValue(PrefsKey.KEY_LEADERBOARD_NAME, "").Length == 0) Views.Open(ViewNames.DialogChangeNameViewModule);
            else OnFilled();
        }, () =>
        {
            if (asked == list && list!.IsEmpty) Close();
        });
    }

    /// <summary>The players are shown, and nothing lies over them.</summary>
    protected virtual void OnFilled() { }

    [Click("close")]
    protected void OnCloseClicked() => Close();

    protected static void Tell(int text, Action? then = null) => Tell(LanguageManager.GetText(text), then, tall: false);
    protected static void Tell(string text, Action? then, bool tall) => UITools.ShowYesDialog(text, LanguageManager.GetText(Texts.Ok), then, tall);
}
