/*
 * Compares the table files with their descriptions, tries every cell with the game's own
 * conversions, and then applies the written rules. Form comes first: it fills TableSources, from
 * which Rules takes its rows, and loads the game's tables only if it has found nothing. Form does
 * its work when it is called, while the problems of Rules appear as they are enumerated.
 */
using System.Reflection;
using Brimwold.Engine;
using Pellack.Customer;

namespace Brimwold.Content;

/// <summary>Tables have the form that the game reads, and satisfy the rules of their description.</summary>
static class TableChecks
{
    /// <summary>Files and columns are those of the descriptions, every cell can be read. Then the tables are loaded for the checks that follow.</summary>
    public static IEnumerable<Problem> Form()
    {
        // Without table files nothing is read, so TableSources is not filled by this call either.
        if (!Assets.Files!.List("tables").Any()) return [];
        TableSources.Read();
        // ToList runs the lazy queries now. The count below must be known before the tables are
        // loaded, and Cells needs the rows that Read has just stored.
        var found = Files().Concat(TableList.All.SelectMany(Cells)).ToList();
        if (found.Count == 0) CsvAssistant.Step(null);
        return found;
    }

    /// <summary>The words below "Rules" in src/Data/Tables.</summary>
    public static IEnumerable<Problem> Rules()
    {
        var rules = new TableRules(name => TableList.Find(name) == null ? null : CsvFunctions.GetCsv<BasicCsv>(name + "Csv"), Exists);
        // A fault with a negative Row concerns the table as a whole; any other Row is an index
        // into rows and leads to the line in the source.
        return
            from table in TableList.All
            let rows = TableSources.Rows(table.Name)
            from fault in rules.Check(table, [.. rows.Select(row => row.Cells)])
            select fault.Row < 0 ? new($"tables/{table.Name}.csv", 0, 0, $"{fault.Column}: {fault.Text}") : TableSources.Wrong(rows[fault.Row], fault.Column, fault.Text);
    }

    static IEnumerable<Problem> Files() =>
        from path in Assets.Files!.List("tables").Concat(Assets.Files!.List("text"))
        let problem = Wrong(path)
        where problem != null
        select problem.Value;

    static Problem? Wrong(string path)
    {
        try
        {
            // Text files are parsed too, though their columns are not compared: a file that cannot
            // be parsed throws a ContentException, whose Problem is returned below.
            var columns = Csv.Parse(Assets.Files!.ReadText(path)!, path).Columns;
            if (path.StartsWith("text/", StringComparison.Ordinal)) return null;
            // "tables/Shop.csv" splits into "tables", "Shop" and "csv", so [1] is the name of the
            // table.
            if (TableList.Find(path.Split('/', '.')[1]) is not { } table) return new(path, 0, 0, "there is no such table");
            var described = table.Columns.Select(static column => column.Name).ToList();
            if (described.SequenceEqual(columns)) return null;
            // Counts the equal columns at the start. For ID, Name described and ID, Type found it
            // is 1, and column 2 is reported. Where one list is shorter, its name stays empty in
            // the message.
            int same = described.Zip(columns).TakeWhile(static pair => pair.First == pair.Second).Count();
            return new(path, 1, 0, $"column {same + 1} is \"{columns.ElementAtOrDefault(same)}\", in src/Data/Tables \"{described.ElementAtOrDefault(same)}\"");
        }
        catch (ContentException e) { return e.Problem; }
    }

    static IEnumerable<Problem> Cells(TableDescription table)
    {
        var keys = new HashSet<string>();
        foreach (var row in TableSources.Rows(table.Name))
        {
            // The game finds 7 by its text: 07 is another key.
            if (table.Columns[0].Type == "int" && (!int.TryParse(row.Cells[0], out int id) || $"{id}" != row.Cells[0])) yield return TableSources.Wrong(row, table.Columns[0].Name, $"{row.Cells[0]} is no plain number");
            else if (!keys.Add(row.Cells[0])) yield return TableSources.Wrong(row, table.Columns[0].Name, $"{row.Cells[0]} stands here twice");
            foreach (var (column, cell) in table.Columns.Zip(row.Cells))
                if (Complaint(column.Type, cell) is { } text) yield return TableSources.Wrong(row, column.Name, text);
        }
    }

    /// <summary>What the game would say or throw while it reads the cell.</summary>
    static string? Complaint(string type, string cell)
    {
        string? text = null;
        // The conversions may log an error instead of throwing, so both ways end in text. The
        // handler is taken off again below, before the next use of the log.
        DataLog.OnError = error => text = error;
        // "ToInt(…)" is the call that the game's own classes make.
        var conversion = CustomerGenCsv.GetTransformFunc(type, "").Split('(')[0];
        // A type without such a method gives null and no complaint. Invoke wraps what the method
        // throws, hence the InnerException.
        try { typeof(CustomerGenCsv).GetMethod(conversion, [typeof(string)])?.Invoke(null, [cell]); }
        catch (TargetInvocationException e) { text = e.InnerException!.Message; }
        DataLog.OnError = null;
        return text;
    }

    static bool Exists(string kind, string place, string name) => kind switch
    {
        "sprite" => Sprites.Get($"{place}/{name}") != null,
        "sound" => Assets.Load<AudioClip>(name) != null,
        "color" => Color.TryParse(name, out _),
        _ => Exists(place + name),
    };

    /// <summary>
    /// One kind of asset under this path is enough; the rule does not say which it expects.
    /// </summary>
    static bool Exists(string path) =>
        Assets.Load<Template>(path) != null || Assets.Load<Sprite>(path) != null || Assets.Load<EffectSeries>(path) != null || Assets.Load<Skeleton>(path) != null;
}
