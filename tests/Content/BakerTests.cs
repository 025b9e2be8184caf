/*
 * Runs the baker over a temporary folder with a tiny build step that writes texts in capitals and
 * reports lines with a question mark. Each test writes sources, bakes several times over the same
 * folders, and looks at how many jobs ran, what the package holds and which faults came back.
 */
using Fivelane.Content;

namespace Fivelane.Tests;

public sealed class BakerTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test, so no test sees another's files.
    /// </summary>
    readonly TempFolder folder = new();

    sealed class Upper : IBuildStep
    {
        public string[] Code => ["code/*.cs"];

        public IEnumerable<Job> Plan(Sources sources)
        {
            foreach (var text in sources.Find("texts/**/*.txt"))
                yield return new Job(text.Path, text, output =>
                {
                    // Goes through all lines instead of stopping at the first fault; i + 1,
                    // because faults count lines from one.
                    for (int i = 0; i < text.Lines.Length; i++)
                        if (text.Lines[i].Contains('?')) output.Report(text.Fault(i + 1, "No questions"));
                    output.Write($"Upper/{text.Name}.txt", text.Text.ToUpperInvariant());
                });
        }
    }

    Baker Bake()
    {
        // A new baker each time, as if the program were started again; the folders stay the same.
        var baker = new Baker(
            new Sources(folder.Path, new Dictionary<string, string>()),
            Path.Combine(folder.Path, "package"), Path.Combine(folder.Path, "state"));
        baker.Run([new Upper()]);
        return baker;
    }

    /// <summary>
    /// Sorted, because the file system promises no order.
    /// </summary>
    string[] Package =>
        [.. Directory.EnumerateFiles(Path.Combine(folder.Path, "package"), "*", SearchOption.AllDirectories).Select(File.ReadAllText).Order()];

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Only_what_changed_is_baked_and_nothing_is_left_over()
    {
        folder.Write("texts/a.txt", "one");
        string b = folder.Write("texts/more/b.txt", "two");
        folder.Write("code/step.cs", "1");
        Assert.Equal(2, Bake().Baked);
        Assert.Equal(["ONE", "TWO"], Package);
        Assert.Equal(0, Bake().Baked);

        folder.Write("texts/a.txt", "three");
        File.Delete(b);
        Assert.Equal(1, Bake().Baked);
        Assert.Equal(["THREE"], Package);

        // The text is unchanged, but the step's own code counts as a source, too.
        folder.Write("code/step.cs", "2");
        Assert.Equal(1, Bake().Baked);
    }

    [Fact]
    public void A_mistake_names_its_line_and_is_found_again_until_it_is_mended()
    {
        string file = folder.Write("texts/a.txt", "one\ntwo?\nthree?");
        Assert.Equal([$"{file}(2): error CONTENT: No questions", $"{file}(3): error CONTENT: No questions"], Bake().Faults.Order());
        // Nothing was changed in between: a job with faults must not pass for done.
        Assert.Equal(2, Bake().Faults.Count);
        folder.Write("texts/a.txt", "one");
        Assert.Empty(Bake().Faults);
    }
}
