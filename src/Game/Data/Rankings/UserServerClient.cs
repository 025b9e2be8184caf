using System.Globalization;
using System.Net;
using System.Text;

namespace Fivelane.Game;

/// <summary>What came of a request that others build on.</summary>
public enum UserServerState { GET_USER_ID_SUCCESS, GET_USER_ID_FAIL, SYNC_DATA_SUCCESS, SYNC_DATA_FAIL, POST_ALL_DATA_SUCCESS, POST_ALL_DATA_FAIL }

public delegate void UserServerStateCallback(UserServerState state);

/// <summary>What the server said.</summary>
/// <param name="Data">null when it refused, could not be reached or can't be understood</param>
/// <param name="Code">its word for that; empty when there is no answer that can be read</param>
public readonly record struct ServerReply(Json? Data, string Code)
{
    public static readonly ServerReply None = new(null, "");
}

/// <summary>
/// Asks the server that keeps the players' progress and rankings. A device is known to it by a secret of its own and, once it was registered,
/// by an id that others may see. Without an address there is no server: nothing is sent, and who asks hears so at once.
/// </summary>
public static partial class UserServerClient
{
    /// <summary>What can be asked; the numbers are the protocol's.</summary>
    public const int
        PV_UPLOAD_USER_DATA = 100003, PV_GET_USER_ID = 100004, PV_CHANGE_USER_DATA = 100007,
        PV_POST_TOTALS = 100005, PV_GLOBAL_BOARD = 100006, PV_LEVEL_BOARD = 100008,
        PV_MOVE_CODE = 100020, PV_MOVE_HERE = 100021,
        PV_SHOP_PRODUCTS = 100101, PV_BUY = 100102, PV_ORDERS = 100103, PV_CONFIRM_ORDER = 100104;

    const string Path = "/qx/b/p", Accepted = "0", Version = "1";

    /// <summary>
    /// An id that isn't this device's: the server lost its players, is another one, or has let somebody move here while its answer got lost.
    /// </summary>
    const string NotYours = "3";

    /// <summary>Such as "http://127.0.0.1:5380".</summary>
    public static string ServerAddress { get; set; } = "";
    public static bool IsThere => ServerAddress.Length > 0;

    public static string UserId => PrefsStore.GetSecuredValue(PrefsKey.KEY_USER_NET_ID, "");
    static string UserKind => PrefsStore.GetSecuredValue(PrefsKey.KEY_USER_NET_TYPE, "");

    public static string GetDeviceId() => DeviceKey.Value;
    public static string GetVersionCode() => App.Version;
    public static string GetMcc() => NativeUtils.Device.Country;

    /// <summary>Who asks, and for what; sent as headers.</summary>
    public static Dictionary<string, string> BuildParameters(int actionCode, string sv) => new()
    {
        ["pv"] = actionCode.ToString(CultureInfo.InvariantCulture),
        ["appid"] = "1", ["cv"] = GetVersionCode(), ["sv"] = sv,
        ["aid"] = GetDeviceId(), ["ct"] = "1", ["mcc"] = GetMcc(),
        ["id"] = UserId, ["type"] = UserKind,
    };

    /// <summary>Begins the figures of a request with who asks.</summary>
    public static Json Figures(params ReadOnlySpan<(string Name, Json Value)> more) =>
        Json.NewObject([("userid", UserId), ("idType", UserKind), ("deviceId", GetDeviceId()), .. more]);

    /// <summary>Registers the device first, where that was not done.</summary>
    /// <param name="figures">asked for once the ids are known</param>
    public static void Ask(int actionCode, Func<Json> figures, Action<ServerReply> answered, bool isNeedResponse = false) =>
        Start(actionCode, figures, Once.Of(answered), isNeedResponse);

    /// <summary>Gets an id for this device.</summary>
    /// <param name="isNeedResponse">somebody waits for it</param>
    public static void RequestUserId(UserServerStateCallback state, bool isNeedResponse) =>
        Send(PV_GET_USER_ID, Json.NewObject(("deviceId", GetDeviceId())), reply =>
    {
        Remember(reply.Data?["userid"].Text ?? "", reply.Data?["idType"].Text ?? "");
        if (UserId.Length == 0)
            Reports.Backup(isNeedResponse, false, "0", reply.Code.Length > 0 ? "post ID failer--" + reply.Code
                : "post user data--" + ServerAddress + Path);
        state(UserId.Length > 0 ? UserServerState.GET_USER_ID_SUCCESS : UserServerState.GET_USER_ID_FAIL);
    });

    static void Start(int actionCode, Func<Json> figures, Action<ServerReply> answered, bool isNeedResponse)
    {
        if (!IsThere || IsElsewhere && actionCode != PV_MOVE_HERE) answered(ServerReply.None);
        else if (UserId.Length == 0 && actionCode != PV_MOVE_HERE)
            RequestUserId(state =>
            {
                if (state == UserServerState.GET_USER_ID_SUCCESS) Send(actionCode, figures(), answered);
                else answered(ServerReply.None);
            }, isNeedResponse);
        else
        {
            string id = UserId;
            Send(actionCode, figures(), reply =>
            {
                // it knew the id no longer
                if (reply.Data is null && UserId != id && (!IsElsewhere || actionCode == PV_MOVE_HERE))
                    Start(actionCode, figures, answered, isNeedResponse);
                else answered(reply);
            });
        }
    }

    static string PathOf(int actionCode) => actionCode switch { >= PV_SHOP_PRODUCTS => "/qx/shop", >= PV_MOVE_CODE => "/qx/b/move", _ => Path };

    static void Remember(string id, string kind)
    {
        PrefsStore.SetSecuredValue(PrefsKey.KEY_USER_NET_ID, id);
        PrefsStore.SetSecuredValue(PrefsKey.KEY_USER_NET_TYPE, kind);
    }

    static void Send(int actionCode, Json figures, Action<ServerReply> answered)
    {
        string id = UserId;
        var parameters = BuildParameters(actionCode, Version);
        parameters["Content-Type"] = "application/x-www-form-urlencoded";
        byte[] form = Encoding.UTF8.GetBytes("data=" + WebUtility.UrlEncode(figures.ToString()));
        string address = ServerAddress + PathOf(actionCode);
        WWWLoader.SendHeaders(address, form, parameters, (_, reply) => answered(Open(actionCode, id, reply.Text)), _ => TellOfSilence(), 0);

        void TellOfSilence()
        {
            Log.Warning($"The server at {address} doesn't answer");
            answered(ServerReply.None);
        }
    }

    /// <summary>Takes an answer out of its envelope.</summary>
    static ServerReply Open(int actionCode, string id, string text)
    {
        try
        {
            var reply = Json.Parse(text);
            string code = reply["res_code"].Text;
            if (code == Accepted && (actionCode == PV_GET_USER_ID || reply["protocol_ver"].Text == actionCode.ToString(CultureInfo.InvariantCulture)))
                return new(reply["data"], code);
            if (code == NotYours && UserId == id) Remember("", "");
            if (code == Moved) Leave();
            Log.Warning($"The server refused {actionCode}: {code}");
            return new(null, code);
        }
        catch (FormatException e)
        {
            Log.Warning($"The server's answer to {actionCode} can't be read: {e.Message}");
            return ServerReply.None;
        }
    }
}
