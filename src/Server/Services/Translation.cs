/*
 * Finds a text by its number in the language table and takes the column of the player's language.
 * A number without a row gives an empty text, and a written backslash with n becomes a line break.
 */
namespace Brimwold.Server;

/// <summary>The game's texts in the player's language.</summary>
static class Translation
{
    /// <summary>
    /// Codes are compared exactly, with case. One that is missing here, such as "en-US", falls back
    /// to "zh-CN", so that entry must stay.
    /// </summary>
    static readonly Dictionary<string, Func<LanguageRow, string>> Languages = new()
    {
        ["en"] = row => row.EN,
        ["es"] = row => row.ESP,
        ["zh-CN"] = row => row.CN_s,
        ["zh-TW"] = row => row.CN_t,
        ["ja"] = row => row.JPN,
        ["fr"] = row => row.FRA,
        ["de"] = row => row.GER,
        ["it"] = row => row.ITA,
        ["ru"] = row => row.RUS,
        ["ar"] = row => row.KSA,
        ["ko"] = row => row.KOR,
        ["vi"] = row => row.VIE,
        ["id"] = row => row.INA,
        ["pt"] = row => row.POR,
        ["th"] = row => row.THA,
        ["tr"] = row => row.TUR,
    };

    /// <param name="language">Code, as "zh-CN".</param>
    public static string Find(World world, uint text, string language) => world.Tables.Get<LanguageCsv>().GetRowByKey((int)text) is { } row
        ? Languages.GetValueOrDefault(language, Languages["zh-CN"])(row).Replace("\\n", "\n")
        : "";
}
