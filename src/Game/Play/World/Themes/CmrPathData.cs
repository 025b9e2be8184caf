using System.Globalization;

namespace Fivelane.Game;

/// <summary>Names a picture file below the local storage, and its size.</summary>
public sealed class CmrPathData
{
    /// <param name="text">"path|width|height"; an empty one names nothing, any other that can't be read throws.</param>
    public CmrPathData(string text)
    {
        if (text.Length == 0) return;
        string[] fields = text.Split('|');
        (m_strPath, m_savePath) = (text, fields[0]);
        m_width = int.Parse(fields[1], CultureInfo.InvariantCulture);
        m_height = int.Parse(fields[2], CultureInfo.InvariantCulture);
    }

    public string? m_strPath { get; }
    public string? m_savePath { get; }
    public int m_width { get; }
    public int m_height { get; }
}
