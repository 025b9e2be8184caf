using System.Globalization;
using System.Text;

namespace Fivelane.Game;

/// <summary>
/// A tile map of one layer that can be changed and written back. Unlike the layer reader it knows nothing of segments and
/// takes no number that is not one.
/// </summary>
public sealed class TileMapText
{
    public TileMapText() { }

    public TileMapText(string text)
    {
        string[] lines = text.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        Data = ReadRows(lines.AsSpan(ReadHeader(lines)));
        Height = Data.GetLength(0);
    }

    public int Width { get; private set; }
    public int Height { get; private set; }
    public int TileWidth { get; private set; }
    public int TileHeight { get; private set; }
    public string Orientation { get; private set; } = "";
    public string TileSet { get; private set; } = "";
    public string LayerType { get; private set; } = "";

    /// <summary>Codes by row and column. Row 0 is the text's last line, the first row of the level as played.</summary>
    public int[,]? Data { get; private set; }

    public bool IsInside(int row, int column) => row >= 0 && column >= 0 && row < Height && column < Width;

    /// <summary>Turns the first rows of the level into holes.</summary>
    public void Blank(int rows)
    {
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < Width; column++) Data![row, column] = 0;
    }

    public void Serialize(out string text)
    {
        var t = new StringBuilder("[header]\n");
        t.Append($"width={Width}\nheight={Height}\ntilewidth={TileWidth}\ntileheight={TileHeight}\norientation={Orientation}\n");
        t.Append($"[tilesets]\ntileset={TileSet}\n[layer]\ntype={LayerType}\ndata=\n");
        for (int row = Height - 1; row >= 0; row--) AppendRow(t, row);
        text = t.ToString();
    }

    public override string ToString()
    {
        if (Data is null) return "data = null";
        var t = new StringBuilder($"width={Width},height={Height}\n");
        for (int row = 0; row < Height; row++) AppendRow(t, row);
        return t.ToString();
    }

    void AppendRow(StringBuilder text, int row)
    {
        for (int column = 0; column < Width; column++) text.Append(Data![row, column]).Append(',');
        text.Append('\n');
    }

    /// <summary>Takes in everything above the data and returns the line at which they start.</summary>
    int ReadHeader(string[] lines)
    {
        string section = "";
        for (int i = 0; i < lines.Length; i++)
        {
            foreach (string name in (ReadOnlySpan<string>)["[layer]", "[tilesets]", "[header]"])
                if (lines[i].StartsWith(name, StringComparison.Ordinal)) section = name;
            string[] pair = lines[i].Split('=');
            switch (section, pair[0])
            {
                case ("[header]", "width"): Width = Number(pair[1]); break;
                case ("[header]", "height"): Height = Number(pair[1]); break;
                case ("[header]", "tilewidth"): TileWidth = Number(pair[1]); break;
                case ("[header]", "tileheight"): TileHeight = Number(pair[1]); break;
                case ("[header]", "orientation"): Orientation = pair[1]; break;
                case ("[tilesets]", "tileset"): TileSet = pair[1]; break;
                case ("[layer]", "type"): LayerType = pair[1]; break;
                case ("[layer]", "data"): return i + 1;
            }
        }
        return lines.Length;
    }

    int[,] ReadRows(ReadOnlySpan<string> lines)
    {
        int first = 0;
        while (first < lines.Length && IsBlank(lines[first])) first++;
        if (first == lines.Length) first = 0;
        var rows = new int[lines.Length - first, Width];
        for (int row = 0; row < rows.GetLength(0); row++)
        {
            string[] values = lines[^(row + 1)].Split(',');
            if (values.Length < Width) EngineLog.Error("数据错误!");
            for (int column = 0; column < Width; column++) rows[row, column] = Number(values[column]);
        }
        return rows;
    }

    bool IsBlank(string line)
    {
        string[] values = line.Split(',');
        for (int column = 0; column < Width; column++)
            if (values[column] != "0") return false;
        return true;
    }

    static int Number(string text) => int.Parse(text, NumberStyles.Integer, CultureInfo.InvariantCulture);
}
