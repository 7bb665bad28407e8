using System.Globalization;

namespace Brimwold.Engine;

/// <summary>A table written as text: ordinary quoted CSV whose first row names the columns.</summary>
public sealed class Csv : IAsset<Csv>
{
    readonly string _file;
    readonly Dictionary<string, int> _columns = [];
    readonly List<Row> _rows = [];

    Csv(string file) => _file = file;

    public IReadOnlyCollection<string> Columns => _columns.Keys;
    public IReadOnlyList<Row> Rows => _rows;

    static Csv? IAsset<Csv>.Read(string path) => Assets.Files?.ReadText(path + ".csv") is { } text ? Parse(text, path + ".csv") : null;

    public bool Has(string column) => _columns.ContainsKey(column);

    /// <param name="file">Named when the text is broken, or a row makes no sense.</param>
    /// <exception cref="ContentException">A quotation mark is left open.</exception>
    public static Csv Parse(string text, string file = "")
    {
        var table = new Csv(file);
        var cells = new List<string>();
        int line = 1, start = 1;
        for (int i = text.StartsWith('\uFEFF') ? 1 : 0; i <= text.Length; i++)
        {
            int end = EndOfCell(text, i);
            if (end < 0) throw new ContentException(new(file, line, 0, "a quotation mark is left open"));
            var cell = text.AsSpan(i, end - i).TrimEnd('\r');
            line += cell.Count('\n');
            cells.Add(cell is ['"', .. var inside, '"'] ? inside.ToString().Replace("\"\"", "\"") : cell.ToString());
            i = end;
            if (i < text.Length && text[i] == ',') continue;
            line++;
            if (cells is not [""]) table.Add([.. cells], start);
            cells.Clear();
            start = line;
        }
        return table;
    }

    /// <summary>The comma or line break behind a cell, or the end of the text; -1 when a quotation mark is left open.</summary>
    static int EndOfCell(string text, int start)
    {
        if (start < text.Length && text[start] == '"')
            do
            {
                start = text.IndexOf('"', start + 1) + 1;
                if (start == 0) return -1;
            }
            while (start < text.Length && text[start] == '"');
        int end = text.AsSpan(start).IndexOfAny(',', '\n');
        return end < 0 ? text.Length : start + end;
    }

    void Add(string[] cells, int line)
    {
        if (_columns.Count > 0) _rows.Add(new(this, cells, line));
        else for (int i = 0; i < cells.Length; i++) _columns[cells[i]] = i;
    }

    /// <summary>One row, with the line of the file on which it begins.</summary>
    public readonly record struct Row(Csv Table, string[] Cells, int Line)
    {
        /// <summary>Empty where the row has no such cell.</summary>
        public string this[string column] => Table._columns.TryGetValue(column, out int i) && i < Cells.Length ? Cells[i] : "";

        /// <exception cref="ContentException">There is no number in the cell.</exception>
        public float Number(string column) =>
            float.TryParse(this[column], CultureInfo.InvariantCulture, out float value) ? value : throw new ContentException(Wrong($"{column} takes a number"));

        public Problem Wrong(string text) => new(Table._file, Line, 0, text);
    }
}
