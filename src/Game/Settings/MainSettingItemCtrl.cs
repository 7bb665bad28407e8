namespace Brimwold;

/// <summary>A row of the settings that is on or off.</summary>
public sealed class MainSettingItemCtrl : Component
{
    public ButtonCtrl SettingBtn = null!;

    /// <summary>What is shown while it is on, and while it is off.</summary>
    public List<Node> EnableObjs = [], DisableObjs = [];

    Action<bool>? _onChanged;

    [NotKept] public bool IsSettingEnable { get; private set; } = true;

    public void InitData(bool enabled, Action<bool> onChanged)
    {
        _onChanged = onChanged;
        SetEnable(enabled);
    }

    public void SetEnable(bool enabled)
    {
        IsSettingEnable = enabled;
        GameAssistant.SetActiveAll(EnableObjs, enabled);
        GameAssistant.SetActiveAll(DisableObjs, !enabled);
    }

    public void Toggle()
    {
        _onChanged?.Invoke(!IsSettingEnable);
        SetEnable(!IsSettingEnable);
    }

    protected override void Wake()
    {
        SettingBtn.onClick = Toggle;
        SettingBtn.ButtonClickInterval = ButtonCtrl.SwitchInterval;
    }
}
