/*
 * Checks how LanguageManager.Of() reads a locale: a region does not matter for German, tells the
 * script for Chinese, and an unsupported language such as Dutch becomes English.
 */
namespace Brimwold.Play.Tests;

public sealed class FirstLanguageTests
{
    [Theory]
    [InlineData("de-AT", LanguageType.German)]
    [InlineData("pt", LanguageType.Portuguese)]
    [InlineData("zh-CN", LanguageType.ChineseSimplified)]
    [InlineData("zh-TW", LanguageType.ChineseTraditional)]
    [InlineData("zh-Hant-HK", LanguageType.ChineseTraditional)]
    [InlineData("nl-NL", LanguageType.English)]
    public void The_game_greets_everybody_in_his_own_language_or_in_English(string locale, LanguageType language) =>
        Assert.Equal(language, LanguageManager.Of(locale));
}
