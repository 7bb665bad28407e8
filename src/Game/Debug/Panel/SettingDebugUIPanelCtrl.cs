using Brimwold.UI;

namespace Brimwold;

/// <summary>All that a developer may want to switch. Its template says which items there are; each of them works by itself.</summary>
public sealed class SettingDebugUIPanelCtrl : UIBase
{
    public ButtonCtrl Button_Close = null!;
    public Text UserIdText = null!;

    public override void OnInit() => Button_Close.onClick = CloseSelf;

    public override void OnShow()
    {
        UserIdText.Value = $"{GameDataHub.User.Account.UserId}";
        QevGame.Sdk.Analytics?.Track_Dev_Step("ShowPanel");
        GameModules.SetPause(true);
    }

    public override void OnClose() => GameModules.SetPause(false);
}

/// <summary>Tells who plays.</summary>
public sealed class SettingDebugPanelCtrl : UIBase
{
    public Text UserIDText = null!;
    public ButtonCtrl CloseBtn = null!;

    public override void OnInit() => CloseBtn.onClick = CloseSelf;

    public override void OnShow()
    {
        UserIDText.Value = $"{GameDataHub.User.Account.UserId}";
        GameModules.SetPause(true);
    }

    public override void OnClose() => GameModules.SetPause(false);
}
