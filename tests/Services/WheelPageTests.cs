/*
 * Plays the browser page of the prize wheel against the game that serves it. A replaced
 * Browser.Opener catches the page's address, and Ask sends requests there while the game keeps
 * running.
 */
using System.Net;
using System.Net.Http;
using System.Threading.Tasks;

namespace Fivelane.Tests;

public class WheelPageTests
{
    [Fact]
    public void The_page_turns_once_tells_a_lost_answer_again_and_listens_to_no_other_page() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        string address = "";
        Browser.Opener = uri => address = uri.AbsoluteUri;
        Singleton<ViewManager>.Instance.Open(ViewNames.ShoppingViewModule);
        var button = RunDriver.Part(ViewNames.ShoppingViewModule, "btn_wheel");
        game.Tap(button);

        Assert.Contains("\"thing\":\"ball\",\"count\":10", Ask(HttpMethod.Get, "").Text);
        // A foreign Origin or Host is refused, and the turn is still there afterwards.
        Assert.Equal(HttpStatusCode.Forbidden, Ask(HttpMethod.Post, "turn", "Origin", "http://elsewhere.example").Status);
        Assert.Equal(HttpStatusCode.Forbidden, Ask(HttpMethod.Post, "turn", "Host", "elsewhere.example").Status);
        // Uri folds "../" away, so this asks for turn one folder above the page's own address.
        Assert.Equal(HttpStatusCode.NotFound, Ask(HttpMethod.Post, "../turn").Status);
        Assert.Equal(1, PrizeWheel.TurnsLeft);

        string first = Ask(HttpMethod.Post, "turn", "Origin", new Uri(address).GetLeftPart(UriPartial.Authority)).Text;
        Assert.Matches("^{\"place\":[0-7]}$", first);
        // Asking again gives the same place instead of a second turn, so an answer lost on the way
        // can be fetched again.
        Assert.Equal((first, 0), (Ask(HttpMethod.Post, "turn").Text, PrizeWheel.TurnsLeft));

        string before = address;
        Assert.Equal("Tomorrow", button.GetComponentBelow<Label>()!.Text);
        game.Tap(button);
        Assert.Equal(before, address);

        (HttpStatusCode Status, string Text) Ask(HttpMethod method, string path, string header = "Accept", string value = "*/*")
        {
            using var client = new HttpClient();
            using var question = new HttpRequestMessage(method, address + path);
            question.Headers.TryAddWithoutValidation(header, value);
            // Send blocks, so it runs on another thread while this one keeps the game stepping.
            var answer = Task.Run(() => client.Send(question));
            game.RunUntil(() => answer.IsCompleted, 1000);
            return (answer.Result.StatusCode, answer.Result.Content.ReadAsStringAsync().Result);
        }
    });
}
