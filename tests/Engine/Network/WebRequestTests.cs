/*
 * Sends requests through WebRequest to a LocalServer and checks text, errors, headers and time
 * limits. A request moves on two clocks: the server answers in real time, while limits count the
 * time given to FrameLoop.Step. Finish joins the two by sleeping and stepping in turn until the
 * request is done. Failures are expected in Error, not as exceptions.
 */
using System.Threading;

namespace Fivelane.Tests;

public sealed class WebRequestTests : IDisposable
{
    readonly LocalServer server = new();

    /// <summary>
    /// Both settings are static and would otherwise reach into the tests that run later.
    /// </summary>
    public void Dispose()
    {
        App.IsNetworkReachable = true;
        WebPump.Fault = null;
        server.Dispose();
    }

    /// <summary>Frames go on while the server answers in real time.</summary>
    static WebRequest Finish(WebRequest request)
    {
        // Game time grows by 5 seconds at most here, 5000 steps of 0.001.
        for (int i = 0; i < 5000 && !request.IsDone; i++)
        {
            Thread.Sleep(1);
            FrameLoop.Step(0.001);
        }
        Assert.True(request.IsDone, request.Address);
        return request;
    }

    [Fact]
    public void Headers_and_body_arrive_as_they_were_given()
    {
        server.Answer("post?a=b", "réponse");
        var request = Finish(WebRequest.Post(
            server.Address + "post?a=b", "data=1"u8.ToArray(),
            new Dictionary<string, string> { ["id"] = "", ["sv"] = "1", ["Content-Type"] = "text/odd" }));
        Assert.Equal((null, "réponse"), (request.Error, request.Text));
        var heard = Assert.Single(server.Requests);
        Assert.Equal(("POST /post?a=b HTTP/1.1", "data=1", "", "1", "text/odd"),
            (heard.Line, heard.Body, heard.Headers["id"], heard.Headers["sv"], heard.Headers["content-type"]));
    }

    [Theory]
    [InlineData("{server}missing", "404")]
    [InlineData("{server}broken", "500")]
    [InlineData("no address", "")]
    [InlineData("", "")]
    [InlineData("http://127.0.0.1:1/", "")]
    [InlineData("file:///no/such/file", "")]
    [InlineData("ftp://127.0.0.1/", "")]
    public void What_fails_says_so_and_nothing_is_thrown(string address, string error)
    {
        server.Answer("broken", "details", 500);
        var request = Finish(WebRequest.Get(address.Replace("{server}", server.Address)));
        Assert.NotNull(request.Error);
        Assert.Contains(error, request.Error);
        if (error == "500") Assert.Equal("details", request.Text);
    }

    [Fact]
    public void A_header_can_not_smuggle_another()
    {
        server.Answer("", "");
        var request = Finish(WebRequest.Get(server.Address, new Dictionary<string, string> { ["a"] = "1\r\nb: 2" }));
        // Either outcome will do: the request is refused, or it arrives without a header named b.
        Assert.True(request.Error is not null || !server.Requests.Any(r => r.Headers.ContainsKey("b")));
    }

    [Fact]
    public void The_time_limit_follows_the_clock_and_ends_a_request_for_good()
    {
        server.Answer("slow", "late");
        server.Gate.Reset();
        var late = WebRequest.Get(server.Address + "slow", limits: WebLimits.Question with { Whole = 10 });
        // Waits in real time until the server has heard the request, so that what ends it below is
        // the limit and not a failed connection.
        Assert.True(SpinWait.SpinUntil(() => server.Requests.Count == 1, 10_000));
        // 9 of the 10 seconds leave it running, and 2 more make 11 and end it.
        FrameLoop.Step(9);
        Assert.False(late.IsDone);
        FrameLoop.Step(2);
        Assert.True(late.IsDone && late.Error is not null);
        server.Gate.Set();
        // A second request to the same address gives the held answer time to come in; the first
        // must keep its error all the same.
        Finish(WebRequest.Get(server.Address + "slow"));
        Assert.NotNull(late.Error);
    }

    [Fact]
    public void Files_are_read_without_a_network_and_servers_are_not()
    {
        App.IsNetworkReachable = false;
        using var folder = new TempFolder();
        // The name holds a space, a literal %20 and an umlaut and goes into the address unescaped,
        // so decoding it would lead to another file.
        string file = folder.Write("a b%20ü.txt", "inside");
        Assert.Equal("inside", Finish(WebRequest.Get("file://" + file)).Text);
        string font = "jar:file:///data/app.apk!/assets/Fonts/OpenSans-Bold.ttf";
        Assert.True(Finish(WebRequest.Get(font)).Bytes.Length > 10000);
        Assert.NotNull(Finish(WebRequest.Get(server.Address)).Error);

        App.IsNetworkReachable = true;
        server.Answer("", "fine");
        // The text that Fault returns becomes the request's error, and null lets it pass. An empty
        // body is still a body, so the POST is refused and the GET is not.
        WebPump.Fault = r => r.Body is null ? null : "refused";
        Assert.Equal("refused", Finish(WebRequest.Post(server.Address, [])).Error);
        Assert.Equal("fine", Finish(WebRequest.Get(server.Address)).Text);
    }
}
