namespace Fivelane.Game;

/// <summary>
/// Words that are stored as one text with commas between. It is only read again once it has changed: to decipher a long one takes a while.
/// </summary>
sealed class StoredSet(string key, bool isSecured = false)
{
    const char Comma = ',';

    readonly HashSet<string> words = [];
    string? read;

    public IReadOnlyCollection<string> Words => Read();

    public bool Contains(string word) => Read().Contains(word);

    public void Add(string word)
    {
        if (Read().Add(word)) Write();
    }

    public void Remove(IEnumerable<string> gone)
    {
        int before = Read().Count;
        words.ExceptWith(gone);
        if (words.Count < before) Write();
    }

    HashSet<string> Read()
    {
        if (PrefsGate.GetString(key) is var stored && stored == read) return words;
        words.Clear();
        words.UnionWith((isSecured ? PrefsStore.GetSecuredValue(key, "") : stored).Split(Comma, StringSplitOptions.RemoveEmptyEntries));
        read = stored;
        return words;
    }

    void Write()
    {
        string text = string.Join(Comma, words);
        if (isSecured) PrefsStore.SetSecuredValue(key, text);
        else PrefsStore.SetValue(key, text);
        read = PrefsGate.GetString(key);
    }
}
