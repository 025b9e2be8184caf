using System.Net;
using System.Text;

namespace Fivelane.Game;

/// <summary>What the game can ask its server; the numbers are the protocol's.</summary>
public enum ServerAction { UploadProgress = 100003, GetUserId, PostTotals, GlobalBoard, ChangeUser, LevelBoard, ShopProducts = 100101, Buy, Orders, ConfirmOrder }

/// <summary>
/// Asks the server that keeps the players' rankings. A device is known to it by a secret of its own and, once it was registered, by an id
/// that others may see. Without an address there is no server: nothing is sent, and who asks hears so at once.
/// </summary>
public static class UserServer
{
    const string Path = "/qx/b/p", ShopPath = "/qx/shop", Accepted = "0";

    /// <summary>An id that the server never gave this device: it lost its players, or is another server.</summary>
    const string NotYours = "3";

    /// <summary>Such as "http://127.0.0.1:5380".</summary>
    public static string Address { get; set; } = "";
    public static bool IsThere => Address.Length > 0;

    public static string UserId => PrefsStore.GetSecuredValue(PrefsKey.KEY_USER_NET_ID, "");
    static string UserKind => PrefsStore.GetSecuredValue(PrefsKey.KEY_USER_NET_TYPE, "");

    /// <summary>Begins the figures of a request with who asks.</summary>
    public static Json Figures(params ReadOnlySpan<(string Name, Json Value)> more) =>
        Json.NewObject([("userid", UserId), ("idType", UserKind), ("deviceId", DeviceKey.Value), .. more]);

    /// <summary>Registers the device first, where that was not done.</summary>
    /// <param name="figures">asked for once the ids are known</param>
    /// <param name="answered">hears what the server says, or null when it refused, could not be reached or can't be understood</param>
    public static void Ask(ServerAction action, Func<Json> figures, Action<Json?> answered) => Start(action, figures, Once.Of(answered));

    static void Start(ServerAction action, Func<Json> figures, Action<Json?> answered)
    {
        if (!IsThere) answered(null);
        else if (UserId.Length == 0) Register(action, figures, answered);
        else
        {
            string id = UserId;
            Send(action, figures(), reply =>
            {
                if (reply is null && UserId != id) Start(action, figures, answered); // it knew the id no longer
                else answered(reply);
            });
        }
    }

    static void Register(ServerAction action, Func<Json> figures, Action<Json?> answered) =>
        Send(ServerAction.GetUserId, Json.NewObject(("deviceId", DeviceKey.Value)), user =>
        {
            Remember(user?["userid"].Text ?? "", user?["idType"].Text ?? "");
            if (UserId.Length > 0) Send(action, figures(), answered);
            else answered(null);
        });

    static void Remember(string id, string kind)
    {
        PrefsStore.SetSecuredValue(PrefsKey.KEY_USER_NET_ID, id);
        PrefsStore.SetSecuredValue(PrefsKey.KEY_USER_NET_TYPE, kind);
    }

    static void Send(ServerAction action, Json figures, Action<Json?> answered)
    {
        string id = UserId;
        var headers = new Dictionary<string, string>
        {
            ["pv"] = ((int)action).ToString(), ["appid"] = "1", ["cv"] = App.Version, ["sv"] = "1", ["aid"] = DeviceKey.Value, ["ct"] = "1", ["mcc"] = "", ["id"] = id, ["type"] = UserKind,
            ["Content-Type"] = "application/x-www-form-urlencoded",
        };
        WWWLoader.SendHeaders(Address + (action < ServerAction.ShopProducts ? Path : ShopPath), Encoding.UTF8.GetBytes("data=" + WebUtility.UrlEncode(figures.ToString())), headers,
            (_, reply) => answered(Open(action, id, reply.Text)), address =>
            {
                Log.Warning($"The server at {address} doesn't answer");
                answered(null);
            }, 0);
    }

    /// <summary>Takes an answer out of its envelope.</summary>
    static Json? Open(ServerAction action, string id, string text)
    {
        try
        {
            var reply = Json.Parse(text);
            if (reply["res_code"].Text == Accepted && (action == ServerAction.GetUserId || reply["protocol_ver"].Text == ((int)action).ToString())) return reply["data"];
            if (reply["res_code"].Text == NotYours && UserId == id) Remember("", "");
            Log.Warning($"The server refused {action}: {reply["res_code"].Text}");
        }
        catch (FormatException e) { Log.Warning($"The server's answer to {action} can't be read: {e.Message}"); }
        return null;
    }
}
