/*
 * Checks the text of one cell against one rule word and gives null, or words that tell what is
 * wrong. TableRules.Check hands it the words that do not concern a column as a whole. Check takes
 * the cell apart with CellValues and picks a test by the word: Keys for the keys of an object,
 * Find for things outside the tables, Refuse for counts and values. Refuse asks Fits, which knows
 * plain values, ranges and references to other tables. Nothing is kept between calls, so their
 * order is free.
 */
using System.IO.Enumeration;

namespace Brimwold;

/// <summary>Rules for single cells.</summary>
/// <param name="tables">See <see cref="TableRules"/>, also for <paramref name="finds"/>.</param>
sealed class CellRules(TableDescription table, Func<string, BasicCsv?> tables, Func<string, string, string, bool> finds)
{
    /// <summary>What is wrong with a cell; null when nothing is.</summary>
    /// <param name="row">The cells of its row by the names of their columns; null for other names.</param>
    public string? Check(string word, string type, string cell, Func<string, string?> row)
    {
        // Judged on the raw text, before the split: an empty array cell has no groups, so the
        // tests on values below would find nothing to refuse.
        if (word == "needed") return cell is "" or "0" ? "is empty" : null;
        var groups = CellValues.Split(type, cell);
        var values = groups.SelectMany(group => group);
        var (name, argument) = TableRules.Cut(word);
        // The arms are tried from the top, and the bracket words must come before the one for an
        // empty argument, which they would match too. The cell "1,2|3" of a nested array gives two
        // groups: "[1..2]" passes, while "(2)" refuses the second group, which has one value. In
        // the last arm the name is a pattern for keys or places, so "0:1..5" tests only the first
        // value of each group.
        return name switch
        {
            _ when word[0] == '[' => groups.Count == 0 ? null : Refuse([$"{groups.Count}"], word[1..^1], "number of groups "),
            _ when word[0] == '(' => Refuse(groups.Select(group => $"{group.Length}"), word[1..^1], "number of values "),
            "by" => groups.Select(group => Keys(group.ToDictionary(value => value.Part, value => value.Value), argument.Split('/'), row)).FirstOrDefault(text => text != null),
            "keys" => Refuse(values.Select(value => value.Part), argument),
            "sprite" => Find(row(argument) ?? argument),
            "sound" or "path" or "color" => Find(argument),
            _ when argument == "" => Refuse(values.Select(value => value.Value), word),
            _ => Refuse(values.Where(value => FileSystemName.MatchesSimpleExpression(name, value.Part, false)).Select(value => value.Value), argument),
        };

        // Empty values refer to nothing and are skipped. Trim takes away the space that an empty
        // place would leave.
        string? Find(string place) => values.Select(value => value.Value).FirstOrDefault(value => value != "" && !finds(name, place, value)) is { } missing ? $"there is no {name} {$"{place} {missing}".Trim()}" : null;
    }

    /// <summary>Whether an object has the keys that belong to certain values of its own or of its row.</summary>
    string? Keys(Dictionary<string, string> json, string[] names, Func<string, string?> row)
    {
        // The names themselves count as known from the start, or the last line would report them
        // as unread.
        var keys = new List<string>(names);
        foreach (var name in names)
        {
            // The object's own value goes before that of the row. If neither has one, the keys for
            // "0" apply.
            var value = json.GetValueOrDefault(name) ?? row(name) ?? "";
            if (table.KeysOf(name, value == "" ? "0" : value) is not { } more) return $"there is no {name} {value}";
            // A key that ends in "?" may be missing. With "id" and "rate?" for type 2, an object
            // with only type 2 gives "type 2 needs id".
            if (more.FirstOrDefault(key => !key.EndsWith('?') && !json.ContainsKey(key)) is { } missing) return $"{name} {value} needs {missing}";
            keys.AddRange(more.Select(key => key.TrimEnd('?')));
        }
        return json.Keys.Except(keys).FirstOrDefault() is { } unknown ? $"nobody reads {unknown}" : null;
    }

    /// <summary>
    /// Only the first misfit is told, and no values at all pass.
    /// </summary>
    string? Refuse(IEnumerable<string> values, string allowed, string what = "") =>
        values.FirstOrDefault(value => !Fits(value, allowed)) is { } wrong ? $"{what}must be {allowed}, not {wrong}" : null;

    /// <summary>Whether a value is one of several things: "0/2..5", "Weapon/-1", "Ap/MaxHp".</summary>
    bool Fits(string value, string allowed) => allowed.Split('/').Any(one =>
    {
        if (one == "Language.key") return value == "" || ((LanguageCsvPlus)tables("Language")!).GetLanguageRowByKey(value) != null;
        // An empty cell or "0" refers to no row, so it passes without a look into the table.
        if (tables(one) is { } other) return value is "" or "0" || other.Has(value);
        if (!one.Contains("..")) return value == one || value == "" && one == "0";
        var ends = one.Split("..");
        // Either end may be left open: "1.." has no upper limit. Empty text counts as 0, so it
        // fits "0..5" but not "1..5".
        return (ends[0] == "" || TableRules.Number(value) >= TableRules.Number(ends[0])) && (ends[1] == "" || TableRules.Number(value) <= TableRules.Number(ends[1]));
    });
}
