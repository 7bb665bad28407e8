/*
 * Lets the player try on a portrait and a frame before he keeps them. The fields _portrait and
 * _frame hold the trial, PlayerPrefsManager what is worn. OnShow copies the worn pair into the
 * trial, a click on either page changes it through Select, and Use writes it back and tells the
 * others by an event. Refresh draws the preview, the marks and the button from both pairs. The
 * name goes its own way: Rename stores it at once, without Use.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>The player's pass: he chooses his portrait and its frame.</summary>
public sealed class PersonalSettingsPanel : UIBase
{
    /// <summary>
    /// The second number is a count: the portraits end at 5100012, the frames at 5000007.
    /// </summary>
    static readonly IEnumerable<int> Portraits = Enumerable.Range(5100001, 12), Frames = Enumerable.Range(5000001, 7);

    public Text TitleText = null!, UseText = null!, TipsText = null!, IdText = null!, NameText = null!;
    public ButtonCtrl UseButton = null!, ReviseButton = null!, CloseButton = null!, BlankBtn = null!, SettingButton = null!;
    public PortraitPageCtrl PortraitPage = null!, PortraitFramePage = null!;
    public Image PortraitImage = null!, PortraitFrameImage = null!;

    /// <summary>Each tab twice: chosen, and not.</summary>
    public List<ButtonCtrl> TabBtns = [];
    public List<Text> TabTexts = [];

    /// <summary>
    /// A trial that was not used is lost on closing, since OnShow reads the worn pair again.
    /// </summary>
    int _portrait, _frame;

    public override void OnInit()
    {
        UseButton.onClick = Use;
        CloseButton.onClick = BlankBtn.onClick = CloseSelf;
        SettingButton.onClick = () => QevGame.UI.OpenUI(WindowID.SettingUIPanel);
        // Only the unchosen looks, 1 and 3, get a handler here; 0 and 2 are seen only while their
        // own tab is open.
        TabBtns[1].onClick = () => ShowTab(PortraitType.ePortrait);
        TabBtns[3].onClick = () => ShowTab(PortraitType.ePortraitFrame);
        // No cost is given, so it is 0 and the other panel shows its tips in place of a price.
        ReviseButton.onClick = () => QevGame.UI.OpenUI(WindowID.ReviseNameUIPanel, new ReviseNameParam(PlayerPrefsManager.PlayerName, Rename));
        PortraitPage.SetData(PortraitType.ePortrait, Portraits, Select);
        PortraitFramePage.SetData(PortraitType.ePortraitFrame, Frames, Select);
    }

    public override void OnShow()
    {
        (_portrait, _frame) = (PlayerPrefsManager.Portrait, PlayerPrefsManager.PortraitFrame);
        ShowTab(PortraitType.ePortrait);
        Refresh();
    }

    public override void OnLanguageChange()
    {
        ShowName();
        TitleText.Value = MultiLanguageAssistant.GetLanguage("PersonalSettingsPanel_Title");
        UseText.Value = MultiLanguageAssistant.GetLanguage("UseText");
        TipsText.Value = MultiLanguageAssistant.GetLanguage("PersonalSettingsPanel_TipsText");
        IdText.Value = $"{MultiLanguageAssistant.GetLanguage("SettingPanel_PlayerID")} {GameDataHub.User.Account.UserId}";
        // Texts 0 and 1 belong to the portrait tab, the later ones to the frame tab.
        for (int i = 0; i < TabTexts.Count; i++) TabTexts[i].Value = MultiLanguageAssistant.GetLanguage(i < 2 ? "Tab_Portrait" : "Tab_PortraitFrame");
    }

    void ShowTab(PortraitType kind)
    {
        bool portraits = kind == PortraitType.ePortrait;
        // The portrait tab shows buttons 0 (chosen) and 3 (the way to the frames); the frame tab
        // shows 1 and 2. An index out of this order would show a tab in the wrong look.
        PortraitPage.Node.Active = TabBtns[0].Node.Active = TabBtns[3].Node.Active = portraits;
        PortraitFramePage.Node.Active = TabBtns[1].Node.Active = TabBtns[2].Node.Active = !portraits;
    }

    void Select(PortraitType kind, int id)
    {
        if (kind == PortraitType.ePortrait) _portrait = id;
        else _frame = id;
        Refresh();
    }

    /// <summary>It stands on the pass only. Without one he is called what he is.</summary>
    void Rename(string name)
    {
        // A name of blanks alone is trimmed to nothing, and ShowName then falls back to the
        // general title.
        PlayerPrefsManager.PlayerName = name.Trim();
        QevGame.UI.CloseUI(WindowID.ReviseNameUIPanel);
        ShowName();
    }

    void ShowName()
    {
        NameText.Plain = true;
        NameText.Value = PlayerPrefsManager.PlayerName is not "" and var name ? name : MultiLanguageAssistant.GetLanguage("Pass_Name");
    }

    void Use()
    {
        (PlayerPrefsManager.Portrait, PlayerPrefsManager.PortraitFrame) = (_portrait, _frame);
        QevGame.Event.PushEvent(EventType.UI_UpdatePersonalSettings);
        // Trial and worn pair are equal now, so this swaps the button for the tip.
        Refresh();
    }

    void Refresh()
    {
        PortraitImage.Sprite = SpriteManager.GetPortraitUI((int)PortraitType.ePortrait, $"{_portrait}");
        PortraitFrameImage.Sprite = SpriteManager.GetPortraitUI((int)PortraitType.ePortraitFrame, $"{_frame}");
        PortraitPage.CellViewSelected(_portrait);
        PortraitFramePage.CellViewSelected(_frame);
        // Compared as a pair: a new frame alone brings the button, and going back to the worn one
        // takes it away again.
        ShowUseButton((_portrait, _frame) != (PlayerPrefsManager.Portrait, PlayerPrefsManager.PortraitFrame));
    }

    /// <param name="show">Else it says that he wears it already.</param>
    void ShowUseButton(bool show)
    {
        UseButton.Node.Active = show;
        TipsText.Node.Active = !show;
    }
}
