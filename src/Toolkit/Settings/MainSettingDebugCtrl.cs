namespace Brimwold;

/// <summary>A row of the settings that tells developers who plays.</summary>
public sealed class MainSettingDebugCtrl : Component
{
    public Node Root = null!;
    public ButtonCtrl DebugBtn = null!;

    protected override void Start()
    {
        Root.Active = FeatureSwitches.IsDebug;
        if (FeatureSwitches.IsDebug) DebugBtn.onClick = static () => QevGame.UI.OpenUI(WindowID.Setting_DebugUIPanel);
    }
}
