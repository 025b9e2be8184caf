using System.Text;

namespace Fivelane.Engine;

/// <summary>Comma-separated values: a value in quotes may hold commas, line breaks and doubled quotes; "\n" breaks a line too.</summary>
public static class Csv
{
    public static List<string[]> Read(string text)
    {
        var rows = new List<string[]>();
        var row = new List<string>();
        var value = new StringBuilder();
        bool quoted = false;
        for (int i = 0; i <= text.Length; i++)
        {
            char c = i < text.Length ? text[i] : '\n';
            if (quoted && i < text.Length)
            {
                if (c != '"') value.Append(c);
                else if (i + 1 < text.Length && text[i + 1] == '"') { value.Append('"'); i++; }
                else quoted = false;
            }
            else if (c == '"') quoted = true;
            else if (c is ',' or '\n')
            {
                row.Add(value.Replace("\\n", "\n").ToString());
                value.Clear();
                if (c == ',') continue;
                if (row.Count > 1 || row[0].Length > 0) rows.Add([.. row]);
                row.Clear();
            }
            else if (c != '\r') value.Append(c);
        }
        return rows;
    }
}
