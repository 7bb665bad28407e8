using System.Globalization;

namespace Brimwold;

/// <summary>A box of equipment that the shop has for some days.</summary>
public sealed class LoginActivity_TimeLimitSEquipUpBox : LoginActivity_ItemBase
{
    public Text timestampCountText = null!, descText = null!;
    public ButtonCtrl gotoBtn = null!;
    public TapToCloseCtrl maskBtn = null!;

    LoginActivityEntry? _entry;

    public override void Show(LoginActivityEntry entry)
    {
        _entry = entry;
        OnLanguageChange();
        Node.Active = true;
    }

    public override void OnLanguageChange()
    {
        if (_entry == null) return;
        descText.Value = MultiLanguageAssistant.GetLanguage("S-BoxTitle");
        timestampCountText.Value = $"{Day(_entry.StartTimestamp)}-{Day(_entry.EndTimestamp)}";
    }

    protected override void Wake()
    {
        gotoBtn.onClick = OnGotoClick;
        maskBtn.OnClose = static () => QevGame.Event.PushEvent(EventType.LoginActivityQueuePop);
    }

    /// <summary>In universal time, the same for all players.</summary>
    static string Day(ulong time) => Utils.TimeStamp2DateTime((long)time).ToString("yyyy.MM.dd", CultureInfo.InvariantCulture);

    static void OnGotoClick()
    {
        QevGame.Event.PushEvent(EventType.LoginActivityClosePop);
        // After a gold mission they lie over the shop.
        QevGame.UI.CloseUI(WindowID.DailyMissionPanel);
        QevGame.Event.PushEvent(EventType.GotoShop, ShopSectionData.LimitedBox.Key);
    }
}
