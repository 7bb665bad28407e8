namespace Brimwold;

/// <summary>Lets the device go by another id, and so begin as somebody else.</summary>
public sealed class SettingDebug_DeviceIdCtrl : SettingDebugItemBase
{
    public override void OnReset()
    {
        base.OnReset();
        PlayerPrefsManager.Instance.ClearDebugDeviceId();
    }

    protected override void Wake()
    {
        base.Wake();
        Typed = PlatformHelper.GetUUID();
    }

    protected override void OnSubmit() => PlayerPrefsManager.Instance.SetDebugDeviceId(Typed);
}

/// <summary>Calls the phone, where there is one.</summary>
public sealed class SettingDebugAndroidCtrl : Component
{
    public ButtonCtrl button = null!;

    protected override void Wake() => button.onClick = static () => QevGame.Android.callTestAPI();
}

/// <summary>Makes an error that nobody expects, to see where it is told.</summary>
public sealed class SettingDebug_Debugger : Component
{
    public ButtonCtrl CrashBtn = null!;

    bool _crashPending;

    protected override void Wake() => CrashBtn.onClick = () => _crashPending = true;

    protected override void Update()
    {
        if (!_crashPending) return;
        _crashPending = false;
        throw new InvalidOperationException("This is a test crash, ignore.");
    }
}

/// <summary>What the game has told in its log last.</summary>
public sealed class SettingDebugBattleEventCtrl : Component
{
    public Text LogText = null!;
    public ButtonCtrl ShowLogButton = null!, CopyButton = null!, ClearLogButton = null!;

    protected override void Wake()
    {
        (LogText.Plain, LogText.Value) = (true, "");
        ShowLogButton.onClick = () => LogText.Value = string.Join('\n', DebugMgr.Instance?.Lines ?? []);
        CopyButton.onClick = OnCopyLog;
        ClearLogButton.onClick = () => LogText.Value = "";
    }

    void OnCopyLog()
    {
        Device.Clipboard.Text = LogText.Value;
        QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_CopySuccessfully);
    }
}
