namespace Fivelane.Server;

/// <summary>How a request went; games take everything but the first as a refusal.</summary>
enum ResultCode { Accepted = 0, Unreadable = 1, Implausible = 2, NotYours = 3, TooMany = 4, NoName = 5, Elsewhere = 6 }

/// <summary>The envelope of every answer. Its member names are the protocol's.</summary>
sealed record Reply(string res_code, string protocol_ver, object data)
{
    public static Reply Accept(int action, object? data = null) => new("0", action.ToString(), data ?? new object());
    public static Reply Refuse(int action, ResultCode why) => new(((int)why).ToString(), action.ToString(), new object());
}

/// <summary>A row of a ranking as games read it.</summary>
sealed record RankRow(string user_id, string pic, string name, long global_num, int score, int diamonds, int crown, int multikill);
