using System.Text;

namespace Brimwold.Engine;

/// <summary>A table written as text: ordinary quoted CSV whose first row names the columns.</summary>
public sealed class Csv
{
    readonly Dictionary<string, int> _columns = [];
    readonly List<Row> _rows = [];

    public IReadOnlyCollection<string> Columns => _columns.Keys;
    public IReadOnlyList<Row> Rows => _rows;

    public bool Has(string column) => _columns.ContainsKey(column);

    /// <param name="file">Named when the text is broken.</param>
    /// <exception cref="ContentException">A quotation mark is left open.</exception>
    public static Csv Parse(string text, string file = "")
    {
        var table = new Csv();
        var cells = new List<string>();
        var cell = new StringBuilder();
        bool quoted = false, named = false;
        int line = 1, start = 1;
        for (int i = text.StartsWith('\uFEFF') ? 1 : 0; i <= text.Length; i++)
        {
            char c = i < text.Length ? text[i] : '\n';
            if (i == text.Length && quoted) throw new ContentException(new(file, start, 0, "a quotation mark is left open"));
            if (c == '\n') line++;
            if (quoted && c == '"' && i + 1 < text.Length && text[i + 1] == '"') { cell.Append('"'); i++; }
            else if (c == '"') quoted = !quoted;
            else if (quoted) cell.Append(c);
            else if (c is ',' or '\n')
            {
                cells.Add(cell.ToString());
                cell.Clear();
                if (c == ',') continue;
                if (cells is not [""])
                {
                    if (named) table._rows.Add(new(table, [.. cells], start));
                    else for (int k = 0; k < cells.Count; k++) table._columns[cells[k]] = k;
                    named = true;
                }
                cells.Clear();
                start = line;
            }
            else if (c != '\r') cell.Append(c);
        }
        return table;
    }

    /// <summary>One row, with the line of the file on which it begins.</summary>
    public readonly record struct Row(Csv Table, string[] Cells, int Line)
    {
        /// <summary>Empty where the row has no such cell.</summary>
        public string this[string column] => Table._columns.TryGetValue(column, out int i) && i < Cells.Length ? Cells[i] : "";
    }
}
