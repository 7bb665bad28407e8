using System.Globalization;
using System.Text.RegularExpressions;
using Brimwold.Engine;
using static Brimwold.Content.TableSources;

namespace Brimwold.Content;

/// <summary>Texts are whole in every language, fit where they stand, and are there when somebody asks for them.</summary>
static partial class TextChecks
{
    const string Main = "EN";
    const int Block = 500;

    /// <summary>A translation may be a little longer than its note says.</summary>
    const float Tolerance = 7 / 6f;

    static readonly HashSet<string> Wide = ["CN_s", "CN_t", "JPN", "KOR"];

    static readonly TableDescription Table = TableList.Find("Language")!;

    /// <summary>The first id behind all others that a new file of texts may begin with.</summary>
    public static int NextBlock => (Rows(Table.Name).Max(static row => int.Parse(row.Cells[0])) / Block + 1) * Block;

    /// <summary>The same as they are written, with their notes.</summary>
    static IEnumerable<Csv.Row> Sources => ContentFiles.Of("text", ".csv").SelectMany(static path => Csv.Parse(Assets.Files!.ReadText(path)!, path).Rows);

    static IEnumerable<(SourceRow Row, string Language, string Text)> Texts =>
        from row in Rows(Table.Name)
        from column in Table.Columns.Index().Skip(2)
        select (row, column.Item.Name, row.Cells[column.Index]);

    public static IEnumerable<Problem> Form()
    {
        foreach (var (row, language, text) in Texts)
        {
            if (text != text.Trim()) yield return Wrong(row, language, "blanks at the ends get lost");
            // Turkish has its % before the number.
            if (language != "TUR" && Loose().Match(text) is { Success: true } loose) yield return Wrong(row, language, $"a line may end before \"{loose.Value.Trim()}\": write a narrow blank that holds (U+202F)");
            if (text.Contains('\n')) yield return Wrong(row, language, "a line break is written \\n");
            if (Place().Replace(text, "").AsSpan().ContainsAny('{', '}')) yield return Wrong(row, language, "a brace without a number makes the text vanish");
            if (!Marks(text).SequenceEqual(Marks(row.Cells[3]))) yield return Wrong(row, language, $"other tags, line breaks or places for values than in {Main}");
        }
    }

    /// <summary>"fits 12" in a note means one line of 12 letters, "fits 2×40" two lines of 40. Chinese characters count twice.</summary>
    public static IEnumerable<Problem> Room()
    {
        var notes = Sources.ToDictionary(row => row["id"], row => Fits().Match(row["note"]));
        foreach (var (row, language, text) in Texts)
        {
            if (notes[row.Cells[0]] is not { Success: true } fits) continue;
            float width = int.Parse(fits.Groups[2].Value) * (language is "CN_s" or Main ? 1 : Tolerance);
            int height = fits.Groups[1].Success ? int.Parse(fits.Groups[1].Value) : 1;
            // Two digits stand for what the game will put in.
            var lines = Tag().Replace(Place().Replace(text, "88"), "").Split("\\n");
            if (lines.Sum(line => Math.Max(1, MathF.Ceiling(Width(line, language) / width))) > height) yield return Wrong(row, language, $"{fits.Value} letters, and is too long: {text}");
        }
    }

    /// <summary>The game would show English in place of what is missing.</summary>
    public static IEnumerable<Problem> Gaps() =>
        from row in Sources
        let missing = Table.Columns.Skip(2).Select(static column => column.Name).Where(language => row[language] == "").ToList()
        where missing.Count > 0
        select row.Wrong($"\"{row[Main]}\" is not translated to {string.Join(", ", missing)}");

    /// <summary>Templates ask only for texts that exist.</summary>
    public static IEnumerable<Problem> Templates() =>
        from element in ContentFiles.TemplateElements()
        from attribute in element.Attributes
        where attribute.Key.Split('.')[^1] is "key" or "sample-key"
        from key in attribute.Value.Split('|')
        let name = key.Split('(')[0]
        where !Exists(name)
        select element.Wrong($"there is no text {name}");

    /// <summary>Texts whose keys the game makes from rows of other tables and from names in its code.</summary>
    public static IEnumerable<Problem> Families()
    {
        var keys = CsvAssistant.GetColorQualityCsv().GetTable().Select(row => $"Equip_Quality_{row.id}")
            .Concat(MissionChecks.Chapters.SelectMany(row => new[] { $"ChapterName_{row.ID:000}", $"ChapterInfo_{row.ID}" }))
            .Concat(CsvAssistant.GetItemCsv().GetTable().SelectMany(row => row.JumpType).Distinct().Select(jump => $"PopMaterialNeededPanelCtrl_Jump_{jump}"))
            .Concat(Enum.GetNames<ETips>());
        return
            from key in keys
            where !Exists(key)
            select new Problem("text", 0, 0, $"there is no text {key}");
    }

    /// <summary>Whoever reads a name knows who is meant.</summary>
    public static IEnumerable<Problem> Names()
    {
        (string Table, int Id, int Name)[] named =
        [
            .. CsvAssistant.GetEntityCsv().GetTable().Select(static row => ("Entity", row.ID, row.NameId)),
            .. CsvAssistant.GetWeaponCsv().GetTable().Select(static row => ("Weapon", row.ID, row.NameId)),
            .. CsvAssistant.GetSupplyCsv().GetTable().Select(static row => ("Supply", row.ID, row.NameId)),
        ];
        return
            from name in named
            let text = CsvAssistant.GetLanguageCsv().GetRowByKey(name.Name)
            where text != null
            group name by text.EN into same
            let different = same.DistinctBy(static name => name.Name).ToList()
            where different.Count > 1
            select Wrong(different[1].Table, different[1].Id, "NameId", $"{different[0].Table} {different[0].Id} is called {same.Key}, too");
    }

    static bool Exists(string name) => CsvAssistant.GetLanguageCsv().Has(name) || CsvAssistant.AsPlus<LanguageCsvPlus>(CsvAssistant.GetLanguageCsv())!.GetLanguageRowByKey(name) != null;

    static IEnumerable<string> Marks(string text) => Mark().Matches(text).Select(match => match.Value).Order(StringComparer.Ordinal);

    static int Width(string line, string language) => line.Sum(c =>
        CharUnicodeInfo.GetUnicodeCategory(c) == UnicodeCategory.NonSpacingMark ? 0 : Wide.Contains(language) && c > '\u2000' ? 2 : 1);

    /// <summary>A blank that parts a sign from what it belongs to.</summary>
    [GeneratedRegex(" [%!?:;»]|« ")]
    private static partial Regex Loose();

    [GeneratedRegex(@"\{\d+\}")]
    private static partial Regex Place();

    [GeneratedRegex("<.*?>")]
    private static partial Regex Tag();

    [GeneratedRegex(@"\{\d+\}|<.*?>|\\n")]
    private static partial Regex Mark();

    [GeneratedRegex(@"fits (?:(\d+)×)?(\d+)$")]
    private static partial Regex Fits();
}
