/*
 * Binds the drop-down to QualityManager: its supported list gives the options, and a tap goes to
 * SetQuality through Current.
 */
namespace Brimwold;

/// <summary>How sharp the battle is.</summary>
public sealed class MainSettingQualityCtrl : MainSettingListCtrl<int, MainSettingQualityItemCtrl>
{
    protected override IEnumerable<int> Values => QualityManager.Instance.GetSupportQualityList();

    protected override int Current
    {
        get => QualityManager.Instance.GetCurrentQuality();
        set => QualityManager.Instance.SetQuality(value);
    }
}
