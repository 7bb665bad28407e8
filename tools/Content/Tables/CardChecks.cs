/*
 * Compares the texts on weapon cards with the numbers in the tables. Steps pairs a weapon row with
 * the one it replaces, and Promises turns a word on the card into the value to compare between the
 * two. Card fetches the text of one language from the table sources, for the English promises as
 * well as for the comparison of languages. Sizes works differently: it builds the real card, puts
 * the texts in and asks how small they had to become.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Brimwold.Engine;
using static Brimwold.Content.TableSources;

namespace Brimwold.Content;

/// <summary>What a weapon's card promises is what the next level brings, and is easy to read.</summary>
static partial class CardChecks
{
    /// <summary>
    /// The words in Promises and the pattern for them are English, so promises are read from this
    /// column, and other languages are held against it.
    /// </summary>
    const string Main = "EN";
    const int Normal = 1;

    /// <summary>Sizes of texts that can still be read with ease.</summary>
    const float LeastName = 32, LeastDescription = 38;

    static readonly TableDescription Texts = TableList.Find("Language")!;

    /// <summary>Numbers on a card are rounded.</summary>
    const double Tolerance = 1;

    /// <summary>The words of a card, and what they promise of a weapon and its shot.</summary>
    static readonly Dictionary<string, Func<WeaponRow, double>> Promises = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Damage"] = row => row.ApRate,
        ["Size"] = Size,
        ["Flight speed"] = row => row.SpeedRate,
        ["Reload time"] = row => row.CdTime,
        ["Push"] = row => Shot(row.BulletID)?.HitStrength ?? 0,
    };

    public static IEnumerable<Problem> Percentages()
    {
        foreach (var (before, row) in Steps())
        {
            // "Reload time -10%" becomes the word "Reload time" with -10. Upper and lower case do
            // not matter, as in Promises.
            var told = Promise().Matches(Card(row, Main)).ToDictionary(match => match.Groups[1].Value, match => int.Parse(match.Groups[2].Value, CultureInfo.InvariantCulture), StringComparer.OrdinalIgnoreCase);
            foreach (var (word, percent) in told)
            {
                // A word without an entry in Promises is a mistake too, so a new kind of promise
                // needs its entry there.
                if (!Promises.TryGetValue(word, out var value)) yield return Wrong("Weapon", row.ID, "DescId", $"nothing here knows what \"{word}\" promises");
                else if (Gain(value) is var gain && Math.Abs(gain - percent) > Tolerance) yield return Wrong("Weapon", row.ID, "DescId", $"\"{word} {percent:+0;-0}%\" is {gain:+0.#;-0.#;0} % in truth");
            }
            // Asked whether or not the card speaks of damage, so that a silent loss is found as
            // well.
            if (row.Quality == Normal && Gain(Promises["Damage"]) < 0) yield return Wrong("Weapon", row.ID, "ApRate", "hurts less than the level before");

            // The change in percent from the level before: an ApRate that goes from 1 to 1.25
            // gives 25, so a card may say +24% to +26%, while +27% is reported.
            double Gain(Func<WeaponRow, double> value) => (value(row) / value(before) - 1) * 100;
        }
    }

    /// <summary>Every language promises the same.</summary>
    public static IEnumerable<Problem> Languages() =>
        from row in CsvAssistant.GetWeaponCsv().GetTable()
        where row.DescId != 0
        from column in Texts.Columns.Skip(2)
        where !Percents(Card(row, column.Name)).SequenceEqual(Percents(Card(row, Main)))
        select Wrong("Language", row.DescId, column.Name, $"other percentages than in {Main}");

    /// <summary>Texts shrink until they fit; beside other cards nobody should have to look closer.</summary>
    public static IEnumerable<Problem> Sizes()
    {
        var card = Assets.Load<Template>("ui/Common/BattleCard")!.Create();
        // Laid out once before any text is measured, since the size of a text depends on the room
        // it gets.
        card.Box!.RebuildNow();
        var weapons = CsvAssistant.GetWeaponCsv().GetTable().FindAll(static row => row.DescId != 0);
        var supplies = CsvAssistant.GetSupplyCsv().GetTable();
        (string Place, float Least, HashSet<int> Ids)[] shown =
        [
            (nameof(SkillLearnItemCtrl.Text_Name), LeastName, [.. weapons.Select(static row => row.NameId), .. supplies.Select(static row => row.NameId)]),
            (nameof(SkillLearnItemCtrl.Text_Desc), LeastDescription, [.. weapons.Select(static row => row.DescId), .. supplies.Select(static row => row.DescId)]),
        ];
        foreach (var language in LanguageManager.LanguageInfos.Values.Select(static info => info.Column).Where(Fonts.Has))
        {
            Engine.Texts.Language = language;
            foreach (var (place, least, ids) in shown)
            {
                var text = card.FindBelow(place)!.Get<Text>()!;
                // The ids are a set, so a text that several rows share is measured once for a
                // language.
                foreach (int id in ids)
                {
                    text.Value = MultiLanguageAssistant.GetLanguage(id);
                    if (text.Layout.Px < least) yield return Wrong("Language", id, language, $"too long for its card, above all \"{text.Value.Split('\n').MaxBy(static line => line.Length)}\": it is shown at size {text.Layout.Px:0}; {least:0} is the least");
                }
            }
        }
    }

    /// <summary>Every level that a card offers, with the one that it takes the place of.</summary>
    static IEnumerable<(WeaponRow Before, WeaponRow Row)> Steps() =>
        from row in CsvAssistant.GetWeaponCsv().GetTable()
        where row.DescId != 0 && row.limit_skill_active is [> 0, ..]
        select (CsvAssistant.GetWeaponCsv().GetRowByKey(row.limit_skill_active[0])!, row);

    /// <summary>Of a shot that leaves something where it lands, that is what counts.</summary>
    static double Size(WeaponRow weapon)
    {
        if (Shot(weapon.BulletID) is not { } shot) return 0;
        // Follows the shot one step, to the one it creates when destroyed; without such a row the
        // shot itself is kept. ShapeRate 1.5, ModelScale 2 and a first ShapeParam of 1 then give
        // 3.
        shot = Shot(shot.DestroyCreateBulletParams.GetInt("Id")) ?? shot;
        return weapon.ShapeRate * shot.ModelScale * shot.ShapeParam[0];
    }

    static BulletRow? Shot(int id) => CsvAssistant.GetBulletCsv().GetRowByKey(id);

    /// <summary>
    /// The first cell of a source row is the id, and the cell of the language is found by the
    /// position of its column. A text without a row reads as empty, which holds no percentages.
    /// </summary>
    static string Card(WeaponRow row, string language) =>
        Rows("Language").Where(text => text.Cells[0] == $"{row.DescId}").Select(text => text.Cells[Texts.Columns.Index().First(column => column.Item.Name == language).Index]).FirstOrDefault("");

    /// <summary>
    /// Languages order their words differently and write "20%", "20 %" or "%20", so bare numbers
    /// are compared after sorting. The two escaped characters are no-break spaces.
    /// </summary>
    static IEnumerable<string> Percents(string card) => Percent().Matches(card).Select(match => match.Value.Trim('%', ' ', '\u00A0', '\u202F')).Order(StringComparer.Ordinal);

    /// <summary>
    /// A promise needs a sign: "20%" without plus or minus is not taken for one.
    /// </summary>
    [GeneratedRegex(@"([A-Za-z][A-Za-z ]*) ([+-]\d+)%")]
    private static partial Regex Promise();

    [GeneratedRegex(@"\d+\s?%|%\d+")]
    private static partial Regex Percent();
}
