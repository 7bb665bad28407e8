/*
 * Checks lookup and formatting of texts, the choice of language and the wording of durations. The
 * content comes from two small files in memory: one table that holds for all languages and one
 * with a column per language. The constructor wakes the table manager but does not load its
 * tables, so most tests see the texts as they are before Init, and one compares both states. A
 * counter notes how often a change of language is announced.
 */
using Brimwold.Engine.Tests;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class LanguageTests : GameTest
{
    /// <summary>
    /// The \n inside the cells is a backslash and a letter, not a line break; the lookup turns it
    /// into one. Entry 7 stands in both files, which lets a test see which of them wins.
    /// </summary>
    readonly MemoryFiles _files = new()
    {
        ["tables/LanguageCN.csv"] = "id,key,CN_s\n7,Own,备{0}\\n案\n",
        ["text/a.csv"] = """
            id,key,CN_s,EN,KSA
            1,Left,还剩{0}次\n,{0} left\n,بقي {0}
            2,Two,{1},{1}
            7,Own,x,x
            11,Time_D_H,{0}天{1},{0}d {1}
            12,Time_H_M,{0}时{1},{0}h {1}
            13,Time_M_S,{0}分{1},{0}m {1}
            14,Time_S,{0}秒,{0}s
            """,
    };

    int _told;

    public LanguageTests()
    {
        App.Start(new AppOptions { Content = _files });
        TableManager.Instance.Awake();
        QevGame.Event.AddReceiver(EventType.Global_LanguageUpdate, _ => _told++);
    }

    static LanguageManager Language => LanguageManager.Instance;

    [Theory]
    [InlineData(LanguageType.ChineseSimplified, "还剩3次\n", "zh-CN")]
    [InlineData(LanguageType.English, "3 left\n", "en")]
    [InlineData(LanguageType.Arabic, "بقي 3", "ar")]
    public void Texts_change_with_the_language_before_and_after_the_tables_are_loaded(LanguageType language, string text, string code)
    {
        Language.SetLanguage(language);
        // The surplus argument 4 is ignored, as with string.Format.
        Assert.Equal(text, Language.GetLanguageByTID("Left", 3, 4));
        TableManager.Instance.Init();
        Assert.Equal(text, Language.GetLanguageByTID("Left", 3, 4));
        Assert.Equal(text, Language.GetLanguageByID(1, 3));
        Assert.Equal(code, Language.GetLanguageCode());
    }

    [Fact]
    public void Some_texts_stand_for_all_languages()
    {
        Language.SetLanguage(LanguageType.English);
        // The table for all languages wins over the x of the English column. By key its text comes
        // back raw, with placeholder and backslash; by id it is filled in and gets its line break.
        Assert.Equal("备{0}\\n案", Language.GetLanguageByTID("Own", 5));
        Assert.Equal("备5\n案", Language.GetLanguageByID(7, 5));
    }

    [Fact]
    public void A_text_that_is_not_there_or_lacks_an_argument_is_empty_and_told()
    {
        // Each of the three lookups gives an empty text and logs one error. Two has the
        // placeholder {1} but gets one argument, so formatting it fails.
        Assert.Equal("", Language.GetLanguageByTID("Nothing") + Language.GetLanguageByID(99) + Language.GetLanguageByTID("Two", 1));
        var errors = Logged.Where(entry => entry.Kind == LogKind.Error).Select(entry => entry.Text).ToArray();
        Assert.Collection(errors,
            error => Assert.Contains("GetLanguageByTID TID:[Nothing] is not invalid.", error),
            error => Assert.Contains("GetLanguageByID ID:[99] is not invalid.", error),
            error => Assert.Contains("LanguageManager: Get LanguageString By Tid Error - tid Two", error));
    }

    [Fact]
    public void The_first_start_is_in_Chinese_and_a_choice_is_kept_and_told_at_once()
    {
        Language.Awake();
        Assert.Equal((LanguageType.ChineseSimplified, 2, 1), (Language.CurrentLanguage, PlayerPrefsManager.Instance.Language.Value, _told));
        Language.SetLanguage(LanguageType.Thai);
        Language.SetLanguage(LanguageType.Thai);
        // No language has the number 16, so Thai and its stored 14 stay in place.
        Language.SetLanguage((LanguageType)16);
        Assert.Equal((LanguageType.Thai, 14, 3), (Language.CurrentLanguage, PlayerPrefsManager.Instance.Language.Value, _told));
        Texts.Language = "EN";
        // Awake reads the stored choice again, which overrides the EN set directly above.
        Language.Awake();
        Assert.Equal("ไทย", Language.GetCurrentLanguageName());
    }

    /// <summary>
    /// 90061 seconds are one day, one hour, one minute and one second, of which the day and the
    /// hour are named. Below a minute the plain form has seconds alone, while the padded one keeps
    /// its minutes as 00.
    /// </summary>
    [Theory]
    [InlineData(59, "59s", "00m 59")]
    [InlineData(60, "1m 0", "01m 00")]
    [InlineData(3600, "1h 0", "01h 00")]
    [InlineData(90061, "1d 1", "01d 01")]
    public void Durations_name_their_two_largest_units(long seconds, string plain, string padded)
    {
        Language.SetLanguage(LanguageType.English);
        Assert.Equal((plain, padded), (Language.FormatSeconds(seconds), Language.FormatTimeSpan(TimeSpan.FromSeconds(seconds))));
    }
}
