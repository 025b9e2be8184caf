using System.Globalization;

namespace Fivelane.Game;

/// <summary>What is said between the game and the server of gift codes.</summary>
public static class RedeemCode
{
    const string ProtocolVersion = "200027";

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
        public string state = "";
        public Item[]? prop = null;
    }

    sealed class Answer
    {
        public string res_code = "", protocol_ver = "";
        public Gift data = new();
    }

    public static string AddressOf(string code)
    {
        string question = Uri.EscapeDataString(JsonRecords.Write(new Question { c = code })).Replace("%3A", ":");
        return $"{ServerUrls.Redeem}/znserver/get/req?protocol_ver={ProtocolVersion}&data={question}";
    }

    /// <summary>The items of an accepted code; null when it was refused, or when any part of the answer can't be read: nobody gets half a gift.</summary>
    public static IReadOnlyList<(int Id, int Count)>? Read(string answer)
    {
        try
        {
            var read = JsonRecords.Read<Answer>(answer);
            return read is { res_code: "0", protocol_ver: ProtocolVersion, data: { state: "1", prop: { } items } } ? [.. items.Select(i => (Number(i.id), Number(i.count)))] : null;
        }
        catch (FormatException e)
        {
            Log.Warning($"The answer to a gift code can't be read: {e.Message}");
            return null;
        }
    }

    static int Number(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out int n) ? n : throw new FormatException($"\"{text}\" is no number");
}
