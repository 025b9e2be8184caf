using System.Globalization;

namespace Fivelane.Music;

/// <summary>One line of a music text: a verb and its words. A lone '#' starts a remark.</summary>
sealed class Statement(string file, int line, string[] words)
{
    int next = 1;

    public string Verb => words[0];
    public bool HasMore => next < words.Length;

    public string Word() => HasMore ? words[next++] : throw Error("a word is missing");

    public double Number() => TryNumber(Word(), out double n) ? n : throw Error($"'{words[next - 1]}' is not a number");

    public int Whole() => (int)Number();

    /// <summary>The next word as a number when it is one, else the given value.</summary>
    public double NumberOr(double value)
    {
        if (!HasMore || !TryNumber(words[next], out double n)) return value;
        next++;
        return n;
    }

    public string[] Rest()
    {
        string[] rest = words[next..];
        next = words.Length;
        return rest;
    }

    public ScoreFault Error(string what) => new(file, line, $"{what} ({string.Join(' ', words)})");

    public static IEnumerable<Statement> Read(string file, string text)
    {
        int line = 0;
        foreach (string s in text.Split('\n'))
        {
            line++;
            string[] words = s.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            int remark = Array.IndexOf(words, "#");
            if (remark >= 0) words = words[..remark];
            if (words.Length > 0) yield return new Statement(file, line, words);
        }
    }

    static bool TryNumber(string word, out double n) => double.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out n);
}
