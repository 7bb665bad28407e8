namespace Brimwold;

public static class LocalizationAssistant
{
    /// <summary>Where the law asks for it, the boxes tell their chances one by one.</summary>
    public static bool IsNeedShowRateDetail() => LanguageManager.Instance.CurrentLanguage is LanguageType.Korean or LanguageType.ChineseSimplified;
}
