using System.Globalization;

namespace Fivelane.Game;

/// <summary>What came of a gift code.</summary>
public enum GiftAnswer { Granted, Unknown, Used, NoServer }

/// <param name="State">1 for a code that is accepted</param>
/// <param name="Id">the same whenever the same gift is offered again; empty where the server has none</param>
public sealed record GiftReply(string State, string Id, IReadOnlyList<(int Item, int Count)> Items);

/// <summary>
/// Asks the server what a gift code is worth. The player gets all of it or nothing, and once: a code whose answer was lost on the way can be
/// sent again, as the server knows who used it.
/// </summary>
public static class RedeemRequest
{
    const string RedeemProtocolVersion = "200027", Accepted = "1", UsedBefore = "2", TakenKey = "RedeemedGifts", AttemptKey = "RedeemAttempt";

    sealed class Question
    {
        public string c = "";
    }

    sealed class Item
    {
        public string id = "", count = "";
    }

    sealed class Gift
    {
        public string state = "", id = "";
        public Item[]? prop = null;
    }

    sealed class Answer
    {
        public string res_code = "", protocol_ver = "";
        public Gift data = new();
    }

    /// <summary>A word by which the server knows that a question is repeated, as its answer got lost.</summary>
    static string Attempt
    {
        get
        {
            if (PrefsStore.GetValue(AttemptKey, "").Length == 0) PrefsStore.SetValue(AttemptKey, Guid.NewGuid().ToString("N"));
            return PrefsStore.GetValue(AttemptKey, "");
        }
    }

    /// <summary>Sends a code and grants what the server lists for it.</summary>
    /// <param name="answered">also hears what was granted</param>
    public static void Send(string code, Action<GiftAnswer, IReadOnlyList<(int Item, int Count)>> answered)
    {
        if (ServerUrls.Redeem.Length == 0)
        {
            answered(GiftAnswer.NoServer, []);
            return;
        }
        CoroutineManager.CreateCoroutine(CoroutineManagerType.REDEEM_CODE, Run());

        IEnumerator<Wait> Run()
        {
            var request = WebRequest.Get(AddressOf(code),
                new Dictionary<string, string> { ["aid"] = UserServerClient.GetDeviceId(), ["id"] = UserServerClient.UserId, ["try"] = Attempt });
            yield return Wait.Until(() => request.IsDone);
            Log.Message($"DEBUG: Redeem error = {request.Error} text = {request.Text}");
            var gift = request.Error is null ? Read(request.Text) : null;
            var answer = Take(gift);
            answered(answer, answer == GiftAnswer.Granted ? gift!.Items : []);
        }
    }

    /// <summary>Goods and the note that they were given are one write.</summary>
    static GiftAnswer Take(GiftReply? gift)
    {
        if (gift is null) return GiftAnswer.NoServer;
        if (gift.State != Accepted) return gift.State == UsedBefore ? GiftAnswer.Used : GiftAnswer.Unknown;
        var taken = PrefsStore.GetValue(TakenKey, "").Split(',');
        if (gift.Id.Length > 0 && taken.Contains(gift.Id)) return GiftAnswer.Used;
        if (gift.Id.Length > 0) PrefsStore.SetValue(TakenKey, string.Join(',', [.. taken.Where(static id => id.Length > 0), gift.Id]));
        foreach (var (item, count) in gift.Items) PropUtil.addProp(item, count);
        return GiftAnswer.Granted;
    }

    public static string AddressOf(string code)
    {
        string question = Uri.EscapeDataString(JsonRecords.Write(new Question { c = code })).Replace("%3A", ":");
        return $"{ServerUrls.Redeem}/znserver/get/req?protocol_ver={RedeemProtocolVersion}&data={question}";
    }

    /// <summary>Null when any part of the answer can't be read: nobody gets half a gift.</summary>
    public static GiftReply? Read(string answer)
    {
        try
        {
            var read = JsonRecords.Read<Answer>(answer);
            return read is { res_code: "0", protocol_ver: RedeemProtocolVersion, data: { state.Length: > 0 } gift }
                && (gift.prop ?? (gift.state == Accepted ? null : [])) is { } items
                    ? new(gift.state, gift.id, [.. items.Select(i => (Number(i.id), Number(i.count)))]) : null;
        }
        catch (FormatException e)
        {
            Log.Warning($"The answer to a gift code can't be read: {e.Message}");
            return null;
        }
    }

    static int Number(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out int n) ? n : throw new FormatException($"\"{text}\" is no number");
}
