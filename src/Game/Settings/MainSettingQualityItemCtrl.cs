/*
 * Builds the text key from the value: 2 gives MainSetting_Quality_2.
 */
namespace Brimwold;

public sealed class MainSettingQualityItemCtrl : MainSettingOptionCtrl<int>
{
    protected override void Show(int value) => Text.Key = $"MainSetting_Quality_{value}";
}
