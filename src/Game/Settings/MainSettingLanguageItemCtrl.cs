/*
 * Writes a language's name from LanguageManager into the option's Text.
 */
namespace Brimwold;

public sealed class MainSettingLanguageItemCtrl : MainSettingOptionCtrl<LanguageType>
{
    protected override void Show(LanguageType value) => Text.Value = LanguageManager.Instance.GetLanguageName(value);
}
