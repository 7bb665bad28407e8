/*
 * Shows one language as a button with two texts, for chosen and not chosen. Init has to run before
 * Refresh, which compares the stored language with the current one.
 */
namespace Brimwold;

/// <summary>A language in its own words.</summary>
public sealed class LanguageOneCtrl : Component
{
    public Text textLanguageUnSelect = null!, textLanguageSelect = null!;
    public ButtonCtrl ButtonLanguage = null!;
    public Image ImageFG = null!;

    LanguageType _language;

    public void Init(LanguageType language)
    {
        _language = language;
        textLanguageUnSelect.Value = textLanguageSelect.Value = LanguageManager.Instance.GetLanguageName(language);
        // A click changes the language but not the marks; those follow when Refresh is called.
        ButtonLanguage.onClick = () => LanguageManager.Instance.SetLanguage(language);
    }

    public void Refresh()
    {
        bool isCurrent = LanguageManager.Instance.CurrentLanguage == _language;
        ImageFG.Node.Active = textLanguageSelect.Node.Active = isCurrent;
        textLanguageUnSelect.Node.Active = !isCurrent;
    }
}
