using System.Globalization;
using System.Security.Cryptography;

namespace Fivelane.Content;

/// <summary>Files of one kind that worlds need, each held once however many worlds share it.</summary>
sealed class PackSection
{
    readonly Dictionary<string, int> indices = [];
    readonly SortedDictionary<int, List<int>> worlds = [], thumbnails = [];

    public List<(string Path, byte[] Bytes)> Files { get; } = [];

    public void Add(int world, string path, Func<byte[]> read, bool isThumbnail = false)
    {
        if (!indices.TryGetValue(path, out int index))
        {
            indices[path] = index = Files.Count;
            Files.Add((path, read()));
        }
        Note(worlds);
        if (isThumbnail) Note(thumbnails);

        void Note(SortedDictionary<int, List<int>> lists)
        {
            if (!lists.TryGetValue(world, out var files)) lists[world] = files = [];
            files.Add(index);
        }
    }

    public IEnumerable<(string Path, byte[] Bytes)> Of(IEnumerable<int> some) =>
        some.SelectMany(w => worlds.GetValueOrDefault(w) ?? []).Distinct().Select(i => Files[i]);

    /// <summary>All numbers are texts, which is what the game reads.</summary>
    public Json ToJson() => Json.NewObject(
        ("files", Json.NewList(Files.Select((file, i) => Json.NewObject(
            ("index", Text(i)),
            ("path", file.Path),
            ("md5", Convert.ToBase64String(MD5.HashData(file.Bytes))),
            ("scale", Text(file.Bytes.Length)))))),
        ("levelDatas", Keys(worlds)),
        ("thumbnailLevelDatas", Keys(thumbnails)));

    static Json Keys(SortedDictionary<int, List<int>> lists) => Json.NewList(lists.Select(l =>
        Json.NewObject(("level", Text(l.Key)), ("keys", Json.NewList(l.Value.Select(i => Json.NewObject(("index", Text(i)))))))));

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
