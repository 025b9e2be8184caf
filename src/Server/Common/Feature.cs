namespace Fivelane.Server;

/// <summary>One thing that the server does for games, with tables and routes of its own.</summary>
interface IFeature
{
    /// <summary>Makes its tables where they are missing. Called at each start, before anybody can ask.</summary>
    void CreateTables(Session data) { }

    /// <summary>A player takes along what another one had, who can't come back.</summary>
    void Join(Session data, long from, long into) { }

    void Map(Site site);
}

/// <summary>What a feature builds on.</summary>
sealed class Site(ServerOptions options, Database data, IEndpointRouteBuilder routes, IReadOnlyList<IFeature> features)
{
    readonly Doorkeeper doorkeeper = new(options, data);

    public ServerOptions Options => options;
    public Database Data => data;
    public IReadOnlyList<IFeature> Features => features;

    /// <summary>For everything that isn't a request in the game's own form.</summary>
    public IEndpointRouteBuilder Routes => routes;

    /// <summary>Takes requests in the game's own form. Whoever asks is known by the time they are answered; a new device is registered.</summary>
    public IEndpointConventionBuilder MapGame(string path, Func<GameRequest, Player, Task<Reply>> answer) =>
        routes.MapPost(path, async (HttpContext http) =>
    {
        if (await GameRequest.ReadAsync(http.Request) is not { } request) return Reply.Refuse(0, ResultCode.Unreadable);
        if (request.Text("deviceId") is { Length: > 0 } device && device != request.Device) return Reply.Refuse(request.Action, ResultCode.NotYours);
        var (player, refusal) = await doorkeeper.AdmitAsync(http, request.Device, request.UserId, request.Text("userid"));
        return player is null ? Reply.Refuse(request.Action, refusal) : await answer(request, player);
    });

    /// <summary>Who sends a request of any other form, by the same headers "aid" and "id"; null for nobody who proves himself.</summary>
    public async Task<Player?> WhoAsync(HttpContext http) =>
        (await doorkeeper.AdmitAsync(http, http.Request.Headers["aid"].ToString(), http.Request.Headers["id"].ToString())).Item1;
}
