/*
 * Fills a login activity page with the texts and dates of a timed equipment box, and turns its two
 * buttons into events: one leads to the shop section, the other moves the activity queue on.
 */
using Qev.Util;

namespace Brimwold;

/// <summary>A box of equipment that the shop has for some days.</summary>
public sealed class LoginActivity_TimeLimitSEquipUpBox : LoginActivity_ItemBase
{
    const string Section = "ShopTimeLimitSEquipUpBoxPanel";

    public Text title = null!, timestampTitleText = null!, timestampCountText = null!, gotoBtnText = null!, descText = null!;
    public ButtonCtrl gotoBtn = null!, maskBtn = null!;

    LoginActivityEntry? _entry;

    public override void Show(LoginActivityEntry entry)
    {
        _entry = entry;
        // Needs _entry to be set already, because the dates are read from it.
        OnLanguageChange();
        Node.Active = true;
    }

    public override void OnLanguageChange()
    {
        // Before the first Show there is no entry to take dates from, so a language change does
        // nothing.
        if (_entry == null) return;
        title.Value = LanguageManager.Instance.GetLanguageByTID("MainUI_Shop_SBoxTitle");
        descText.Value = LanguageManager.Instance.GetLanguageByTID("S-BoxTitle");
        timestampTitleText.Value = LanguageManager.Instance.GetLanguageByTID("EventOpenTime");
        gotoBtnText.Value = LanguageManager.Instance.GetLanguageByTID("Event_btn");
        timestampCountText.Value = $"{Language.FormatDate((long)_entry.StartTimestamp)}-{Language.FormatDate((long)_entry.EndTimestamp)}";
    }

    protected override void Wake()
    {
        gotoBtn.onClick = OnGotoClick;
        maskBtn.onClick = static () => QevGame.Event.PushEvent(EventType.LoginActivityQueuePop);
    }

    static void OnGotoClick()
    {
        // The activity window is told to close before the shop is asked to open.
        QevGame.Event.PushEvent(EventType.LoginActivityClosePop);
        QevGame.Event.PushEvent(EventType.GotoShop, Section);
    }

    static LanguageManager Language => LanguageManager.Instance;
}
