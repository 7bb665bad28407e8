/*
 * Offers the keys of LanguageInfos as choices and keeps no selection itself: reading and setting
 * go straight to LanguageManager.
 */
namespace Brimwold;

public sealed class MainSettingLanguageCtrl : MainSettingListCtrl<LanguageType, MainSettingLanguageItemCtrl>
{
    protected override IEnumerable<LanguageType> Values => LanguageManager.LanguageInfos.Keys;

    protected override LanguageType Current
    {
        get => LanguageManager.Instance.CurrentLanguage;
        set => LanguageManager.Instance.SetLanguage(value);
    }
}
