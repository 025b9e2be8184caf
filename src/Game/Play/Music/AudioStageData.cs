using System.Globalization;
using System.Text;

namespace Fivelane.Game;

/// <summary>Where the beats of a track fall, as places on a scale from 0 to <see cref="m_maxIndex"/>, its end.</summary>
public sealed class AudioStageData
{
    const int HeaderLines = 3;

    public int m_maxIndex;
    /// <summary>Milliseconds.</summary>
    public int m_audioLength;
    public int m_indexsCount;
    public List<int> m_indexs = [];

    /// <summary>Milliseconds from the track's start to a beat.</summary>
    public float TimeOf(int beat) => (float)m_indexs[beat] / m_maxIndex * m_audioLength;

    /// <summary>Reads a stage text. One that breaks off keeps the beats it has, and what can't be read counts as 0.</summary>
    public static AudioStageData FromText(string text)
    {
        string[] lines = text.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries);
        var data = new AudioStageData { m_maxIndex = Header(0), m_audioLength = Header(1) };
        foreach (string line in lines.Skip(HeaderLines).Take(Header(2))) data.m_indexs.Add(Number(line));
        data.m_indexsCount = data.m_indexs.Count;
        return data;

        int Header(int line) => line < lines.Length && lines[line].Split(':') is [_, var value, ..] ? Number(value) : 0;
        static int Number(string s) => int.TryParse(s, CultureInfo.InvariantCulture, out int n) ? n : 0;
    }

    public static string ToText(AudioStageData data)
    {
        var text = new StringBuilder($"max:{data.m_maxIndex}\r\naudiolength:{data.m_audioLength}\r\nindexscount:{data.m_indexsCount}\r\n");
        foreach (int place in data.m_indexs) text.Append(place).Append("\r\n");
        return text.ToString();
    }
}
