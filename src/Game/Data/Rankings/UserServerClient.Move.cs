using System.Security.Cryptography;
using System.Text;

namespace Fivelane.Game;

// The player may go on playing on another machine: a code shown here and typed in there takes him along.
public static partial class UserServerClient
{
    /// <summary>The player of this device plays on another one now.</summary>
    const string Moved = "6";

    const string ElsewhereKey = "PlaysElsewhere";

    /// <summary>No sign that looks like another.</summary>
    const string Signs = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";
    const int CodeLength = 16, Group = 4;

    /// <summary>This machine keeps what it has, but backs nothing up and gets no orders until the player is brought back.</summary>
    public static bool IsElsewhere
    {
        get => PrefsStore.GetFlag(ElsewhereKey);
        private set => PrefsStore.SetFlag(ElsewhereKey, value);
    }

    /// <summary>The player has just been found to play on another machine.</summary>
    public static event Action? HasLeft;

    static void Leave()
    {
        if (IsElsewhere) return;
        IsElsewhere = true;
        HasLeft?.Invoke();
    }

    /// <summary>
    /// Gets the code that brings the player to another machine. It follows from this device's secret, so that one written down earlier is still good,
    /// and is shown only once the server knows it.
    /// </summary>
    /// <param name="answered">hears null without a server</param>
    public static void RequestMoveCode(Action<string?> answered)
    {
        string code = MoveCode();
        ClimbingTowerDataModule.PayRewards(); // gifts are opened where they were earned
        PostDataForService(isNeedResponse: false, isTold => // he may go as soon as he has the code
        {
            if (!isTold) answered(null);
            else Ask(PV_MOVE_CODE, () => Figures(("code", code)),
                reply => answered(reply.Data is null ? null : string.Join('-', code.Chunk(Group).Select(static part => new string(part)))),
                isNeedResponse: true);
        });
    }

    /// <summary>Brings the player here whom a code belongs to, with all that the server remembers of him.</summary>
    /// <param name="code">empty for the one who used to play here</param>
    /// <param name="answered">hears what the server said</param>
    public static void MoveHere(string code, Action<MoveAnswer> answered)
    {
        string typed = string.Concat(code.ToUpperInvariant().Where(char.IsAsciiLetterOrDigit));
        if (typed.Length == 0 && code.Length > 0)
        {
            answered(MoveAnswer.Unknown); // the server would take it for the wish to be brought back
            return;
        }
        Ask(PV_MOVE_HERE, () => Figures(("code", typed)), reply =>
        {
            if (reply.Data is not { } player)
            {
                answered(reply.Code.Length == 0 ? MoveAnswer.NoServer : MoveAnswer.Unknown);
                return;
            }
            Remember(player["userid"].Text, player["idType"].Text);
            if (player["name"].Text is { Length: > 0 } name) PrefsStore.SetValue(PrefsKey.KEY_LEADERBOARD_NAME, name);
            if (player["pic"].Text is { Length: > 0 } flag) PrefsStore.SetValue(PrefsKey.KEY_LEADERBOARD_COUNTRY_CODE, flag);
            IsElsewhere = false;
            IsBehind = true;
            confirmed = "";
            RequestSync(isBack =>
            {
                if (isBack) IAPManager.InitializePurchasing(); // something may be paid and not handed over
                answered(isBack ? MoveAnswer.IsHere : MoveAnswer.NoServer);
            });
        }, isNeedResponse: true);
    }

    static string MoveCode() =>
        string.Concat(SHA256.HashData(Encoding.UTF8.GetBytes("move " + GetDeviceId())).Take(CodeLength).Select(static b => Signs[b % Signs.Length]));
}

/// <summary>What came of a code that was to bring a player here.</summary>
public enum MoveAnswer { IsHere, Unknown, NoServer }
