using System.Net;

namespace Fivelane.Server;

/// <summary>Tells whoever opens the server's address in a browser what is there, and how a game gets to it.</summary>
sealed class HomeFeature : IFeature
{
    static readonly string page = TextResource.Read("home.html");

    public void Map(Site site) => site.Routes.MapGet("/", (HttpRequest request) =>
        Results.Text(page.Replace("ADDRESS", WebUtility.HtmlEncode($"{request.Scheme}://{request.Host}")), "text/html; charset=utf-8"));
}
