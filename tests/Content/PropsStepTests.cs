/*
 * Bakes one faulty prop line at a time and checks that exactly one fault comes back, naming the
 * file, the line and the mistake. Each case builds its own content folder, runs PropsStep alone
 * through a Baker and reads Baker.Faults.
 */
using Fivelane.Content;

namespace Fivelane.Tests;

public sealed class PropsStepTests : IDisposable
{
    readonly TempFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData("EnemyBee | bee 0.8 | air | dragon | drops", "Nothing looks like \"dragon\"")]
    [InlineData("EnemyBee | bee 0.8 | air | bee | flies", "Nothing \"flies\"")]
    [InlineData("EnemyBee | bee 0.8 | air 0 | bee | drops", "\"0\" is no cell")]
    [InlineData("EnemyBee | bee 0.8 | birds | bee | drops", "\"birds\" hits nobody")]
    [InlineData("EnemyBee | bee 0.8 | air | wasp | drops", "\"wasp\" doesn't know sting")]
    public void A_mistake_is_told_with_its_line(string line, string expected)
    {
        // The pool and both looks exist, so the only thing left to complain about is the prop
        // line.
        folder.Write("content/pools/catalogue.txt", "[Base/World]\nEnemyBee Enemy Enemies/156_EnemyBee\n");
        folder.Write("content/props/looks.txt", "bee: beast form=flyer wings=bee\nwasp: beast form=flyer sting=2\n");
        string file = folder.Write("content/props/props.txt", "# one prop\n" + line + "\n");
        var baker = new Baker(
            new Sources(folder.Path, new Dictionary<string, string>()),
            Path.Combine(folder.Path, "package"), Path.Combine(folder.Path, "state"));
        baker.Run([new PropsStep()]);
        Assert.StartsWith($"{file}(2): error CONTENT: {expected}", Assert.Single(baker.Faults));
    }
}
