/*
 * Checks JSON at two levels: Json.Parse builds a tree that can be asked for missing things without
 * failing, and JsonRecords maps public fields of classes to text and back. Both are tested by
 * round trips that compare the whole text.
 */
namespace Fivelane.Tests;

public class JsonTests
{
    [Fact]
    public void A_tree_tells_its_kinds_apart_and_keeps_order()
    {
        const string text = """{"b":{"x":[1,2.50,-3]},"a":null,"t":"5","n":5,"f":true,"中":"\"ü\"\n"}""";
        var tree = Json.Parse(text);
        Assert.Equal(text, tree.ToString());
        Assert.Equal(
            [JsonKind.Object, JsonKind.Null, JsonKind.Text, JsonKind.Number, JsonKind.Flag, JsonKind.Absent],
            ((string[])["b", "a", "t", "n", "f", "none"]).Select(n => tree[n].Kind));
        // Text gives the written form of strings and numbers alike, but Whole is null for the
        // string "5" and, below, for 2.50.
        Assert.Equal(("5", "5", null, 5), (tree["t"].Text, tree["n"].Text, tree["t"].Whole, tree["n"].Whole));
        Assert.Equal(("2.50", null), (tree["b"]["x"][1].Text, tree["b"]["x"][1].Whole));
        Assert.False(tree["none"]["deeper"][7].HasValue);
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"a\":1")]
    [InlineData("{} more")]
    [InlineData("not json")]
    public void Broken_text_is_refused(string text) => Assert.Throws<FormatException>(() => Json.Parse(text));

    public sealed class Stack { public int id, count = 1; }

    public sealed class Upload
    {
        public List<Stack> stacks = [];
        public Stack nested = new() { id = 9 };
        public Dictionary<string, float> shares = [];
        public string name = "initial";
        public bool flag;
        public long[] ticks = [];
        public int Ignored => 5;
    }

    [Fact]
    public void Records_are_written_by_their_fields_and_read_over_their_initial_values()
    {
        var record = new Upload { stacks = [new() { id = 3 }], shares = { ["a"] = 0.1f }, flag = true, ticks = [638000000000000000] };
        string text = JsonRecords.Write(record);
        Assert.Equal(
            """{"stacks":[{"id":3,"count":1}],"nested":{"id":9,"count":1},"shares":{"a":0.1}"""
            + ""","name":"initial","flag":true,"ticks":[638000000000000000]}""",
            text);
        Assert.Equal(text, JsonRecords.Write(JsonRecords.Read<Upload>(text)));

        // Reading fills objects that exist already: nested keeps its id 9 and gets count 4, and a
        // new stack starts with count 1. A null or a value of the wrong kind leaves the initial
        // one, and unknown names are passed over.
        var sparse = JsonRecords.Read<Upload>("""{"nested":{"count":4},"stacks":[{}],"name":null,"flag":"odd","other":1}""");
        Assert.Equal((9, 4, 1, "initial", false), (sparse.nested.id, sparse.nested.count, sparse.stacks[0].count, sparse.name, sparse.flag));
    }
}
