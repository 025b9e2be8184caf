namespace Fivelane.Game;

// Keeps the player's results on the server as well, and what is his. On both sides a result only ever gives way to a better one.
public static partial class UserServerClient
{
    const string BehindKey = "ThingsToCome";

    /// <summary>What the server has confirmed in this start.</summary>
    static string confirmed = "";

    /// <summary>All who wait for what the server remembers. They hear one answer: taken over twice, things would double.</summary>
    static Action<bool>? waiting;

    /// <summary>The player has come to this device, and what is his hasn't yet.</summary>
    static bool IsBehind
    {
        get => PrefsStore.GetFlag(BehindKey);
        set => PrefsStore.SetFlag(BehindKey, value);
    }

    /// <summary>Hands in what is new, or brings back what the server remembers better.</summary>
    /// <param name="isNeedResponse">brings back; otherwise nobody waits, and what gets lost goes along next time</param>
    /// <param name="ended">hears whether the server answered</param>
    public static void PostDataForService(bool isNeedResponse, Action<bool>? ended = null)
    {
        if (isNeedResponse || IsBehind) RequestSync(ended ?? (static _ => { }));
        else if (!IsThere || waiting is not null || AllThatIsKept() == confirmed) ended?.Invoke(IsThere);
        else HandIn("", reply => ended?.Invoke(ReportUpload(reply)));
    }

    /// <summary>Brings back what the server remembers better.</summary>
    public static void RequestSync(Action<bool> ended)
    {
        bool isAsked = waiting is not null;
        waiting += ended;
        if (isAsked) return;
        string next = Belongings.NewLife();
        HandIn(next, reply =>
        {
            var all = waiting;
            waiting = null;
            all?.Invoke(OnSyncReply(reply, next));
        });
    }

    static void HandIn(string next, Action<ServerReply> answered)
    {
        string now = AllThatIsKept();
        var sent = Json.NewObject();
        Ask(PV_UPLOAD_USER_DATA, () => sent = GetAllUserData(next.Length > 0, next), reply =>
        {
            if (reply.Data is not null)
            {
                confirmed = now;
                Belongings.CountAsTold(sent["belongings"]);
            }
            answered(reply);
        }, next.Length > 0);
    }

    static string AllThatIsKept() => $"{AllWorlds()}{Belongings.Things()}";

    /// <summary>Whether the server remembers a better result than this device, in any world, or more of the player's things.</summary>
    public static void Compare(Action<bool> answered) => Ask(PV_UPLOAD_USER_DATA, static () => GetAllUserData(true), reply =>
    {
        bool isBetter = ResultsIn(reply)?.Any(static w => w.IsBetter) ?? false;
        answered(isBetter || (reply.Data?["belongings"]["things"].Items.Any(static more => more.Whole > 0) ?? false));
    });

    /// <param name="next">see <see cref="Belongings.ToJson"/></param>
    public static Json GetAllUserData(bool isNeedResponse, string next = "") =>
        Figures(("has_infinite", PlayerProfiler.HavePurchasedPremium ? 1 : 0), ("needresponse", isNeedResponse ? 1 : 0), ("level_data", AllWorlds()),
            ("belongings", Belongings.ToJson(next)));

    static bool OnSyncReply(ServerReply reply, string next)
    {
        if (ResultsIn(reply) is not { } worlds)
        {
            if (reply.Data?["needresponse"].Text == "2") Reports.Backup(true, false, "997", "998");
            else
                Reports.Backup(true, false, "0", reply.Code switch { "" => "PostDataForService--" + ServerAddress + Path,
                    Accepted => "changeUserData--json Exception", var code => "changeUserData--" + code });
            return false;
        }
        foreach (var world in worlds)
            if (world.IsBetter) WorldProgressStore.RestoreWorld(world.Index, world.Percent, world.Gems, world.Crowns, trackContinuity: false);
        if (reply.Data!["belongings"] is { HasValue: true } belongings)
        {
            Belongings.Take(belongings, next);
            foreach (var world in worlds) RoleFragCollectDataModule.CountAsPaid(world.Index + 1, world.Percent);
        }
        IsBehind = false;
        EventCenter.Send(LocalMessageType.CC_REFRESH_LOADWORLDSBYLEVELNUMBER);
        Reports.Backup(true, true, "990", "998");
        return true;
    }

    static bool ReportUpload(ServerReply reply)
    {
        if (reply.Data is not null) Reports.Backup(false, true, "0", "998");
        else if (reply.Code.Length == 0) Reports.Backup(false, false, "0", "PostDataForService--" + ServerAddress + Path);
        return reply.Data is not null;
    }

    readonly record struct Result(int Index, int Percent, int Gems, int Crowns)
    {
        public static Result Of(Json world) =>
            new((world["id"].Whole ?? 0) - 1, world["score"].Whole ?? 0, world["diamonds"].Whole ?? 0, world["crown"].Whole ?? 0);

        public bool IsBetter =>
            Percent > WorldProgressStore.GetBestProgress(Index) || Gems > WorldProgressStore.GetBestGems(Index)
            || Crowns > WorldProgressStore.GetBestCrowns(Index);
    }

    static Result[]? ResultsIn(ServerReply reply) =>
        reply.Data?["level_data"] is { Kind: JsonKind.List } worlds
            ? [.. worlds.Items.Select(Result.Of).Where(static w => w.Index is >= 0 and < WorldNumbers.Last)] : null;

    static Json AllWorlds() => Json.NewList(Enumerable.Range(0, WorldNumbers.Last).Select(static i => Json.NewObject(
        ("id", i + 1), ("score", WorldProgressStore.GetBestProgress(i)), ("diamonds", WorldProgressStore.GetBestGems(i)),
            ("crown", WorldProgressStore.GetBestCrowns(i)))));
}
