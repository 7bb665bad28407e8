using Brimwold.UI;

namespace Brimwold;

/// <summary>
/// Opens a box of the shop: the chest shows what was drawn one by one, then all of it together. At the end the same box can be opened
/// once more, in the same window.
/// </summary>
public sealed partial class OpenRewardBoxPanel : UIBase
{
    const string BoxAnimationSkinName_Blue = "Lan", BoxAnimationSkinName_Purple = "Zi", BoxAnimationSkinName_Red = "Hong";
    const string BoxAnimationName_Open = "Open", BoxAnimationName_Open_Idle = "Open_Idle", BoxAnimationEventName_Event = "Event";

    /// <summary>How much faster the chest opens for those who cannot wait.</summary>
    const float Hurry = 3;

    /// <summary>Seconds in which a tap that was meant for the chest neither closes the window nor buys anything.</summary>
    const float Surprise = .6f;

    public ButtonCtrl ContinueBtn = null!, SkipBtn = null!;
    public Text CloseText = null!, SkipText = null!, GetRewardText = null!;
    public Rig m_boxAnimation = null!;

    /// <summary>Light that tells beforehand how good the next piece is: nodes with the names of <see cref="QualityNames"/>.</summary>
    public Node EffectNode = null!;
    public OpenEquipAllPanel OpenEquipAllCtrl = null!;
    public OpenEquipOnePanel OpenEquipOneCtrl = null!;

    /// <summary>By quality, from 1.</summary>
    static readonly string[] QualityNames = ["OpenRewardBox_White", "OpenRewardBox_Green", "OpenRewardBox_Blue", "OpenRewardBox_Violet"];

    OpenBoxParam _openParam = OpenBoxParam.Empty;

    /// <summary>How many pieces were revealed; one more when all are shown together.</summary>
    int _showIndex;

    float _revealTime;
    RigEntry? _opening;

    List<DropItemData> rewardList => _openParam.drops;

    /// <summary>Nobody leaves before he has seen what he drew.</summary>
    public override bool StaysOnBack => !ContinueBtn.Node.Active;

    /// <summary>The next box opens in the window of the last one.</summary>
    public static void Open(OpenBoxParam box)
    {
        if (!QevGame.UI.TryGetUI(WindowID.OpenRewardBoxPanel, out var window))
        {
            QevGame.UI.OpenUI(WindowID.OpenRewardBoxPanel, box);
            return;
        }
        window.SetData(box).OnShow();
        window.OnLanguageChange();
    }

    public override void OnInit()
    {
        ContinueBtn.onClick = OnClickContinue;
        SkipBtn.onClick = OnClickSkip;
        BindAgainButtons();
    }

    public override void OnShow()
    {
        _openParam = TransferData as OpenBoxParam ?? OpenBoxParam.Empty;
        _showIndex = 0;
        m_boxAnimation.Node.Active = true;
        m_boxAnimation.Reset();
        m_boxAnimation.Skin = Again is { IsLimited: true } ? BoxAnimationSkinName_Red :
            _openParam.kind == OpenBoxKind.eLargeBox ? BoxAnimationSkinName_Purple : BoxAnimationSkinName_Blue;
        m_boxAnimation.Happened += HandleAnimEvent;
        GLog.Log("{0}.OnShow openType:{1} skinName:{2}", GetType().Name, _openParam.kind, m_boxAnimation.Skin);
        OpenEquipOneCtrl.Node.Active = OpenEquipAllCtrl.Node.Active = SkipBtn.Node.Active = ContinueBtn.Node.Active = false;
        // Those of the last box would take a tap while the chest is still closed.
        RefreshAgainButtons(false);
        PlayBoxOpen();
    }

    public override void OnLanguageChange()
    {
        RefreshCloseText();
        SkipText.Value = MultiLanguageAssistant.GetLanguage("Common_Skip");
        GetRewardText.Value = MultiLanguageAssistant.GetLanguage(
            Again is { IsLimited: true } ? "MainUI_Shop_SBoxTitle" :
            _openParam.kind == OpenBoxKind.eSmallBox ? "MainUI_Shop_BuyDrawing1" : rewardList.Count == 1 ? "MainUI_Shop_BuyDrawing2" : "MainUI_Shop_BuyDrawing3");
    }

    public override void OnBackButtonClick() => OnClickSkip();

    public override void OnClose()
    {
        m_boxAnimation.Happened -= HandleAnimEvent;
        EffectNode.Active = false;
        _meant = null;
        QevGame.Event.PushEvent(EventType.UIMain_UpdateShowSystemUnlock);
    }

    void PlayBoxOpen()
    {
        SetOpenBoxAni(_showIndex);
        _opening = m_boxAnimation.Play(BoxAnimationName_Open, false);
        m_boxAnimation.Queue(BoxAnimationName_Open_Idle, true);
        QevGame.Sound?.PlayUI(Const.Sound.ChapterBoxOpen, 1);
    }

    void SetOpenBoxAni(int index)
    {
        int quality = index < rewardList.Count ? EquipItemDataUtils.GetQuality(rewardList[index].DropId) : 0;
        // The best are as violet as those before them.
        string? name = QualityNames.ElementAtOrDefault(Math.Min(quality, QualityNames.Length) - 1);
        EffectNode.Active = false;
        foreach (var light in EffectNode.Children) light.Active = light.Name == name;
        EffectNode.Active = true;
    }

    void HandleAnimEvent(RigEntry entry, string name)
    {
        GLog.Log("{0}.HandleAnimEvent:{1}", GetType().Name, name);
        if (name == BoxAnimationEventName_Event) Reveal();
    }

    void Reveal()
    {
        _opening = null;
        if (_showIndex < rewardList.Count) ShowEquipOne(rewardList[_showIndex]);
        _showIndex++;
        SkipBtn.Node.Active = rewardList.Count > 1;
        // Beside the last piece there is nothing left to skip.
        SkipBtn.SetEnable(_showIndex < rewardList.Count);
        RefreshCloseText();
        LetGoOn();
    }

    void LetGoOn()
    {
        _revealTime = Time.UnscaledNow;
        ContinueBtn.Node.Active = true;
        RefreshAgainButtons(true);
    }

    bool IsSurprised => Time.UnscaledNow - _revealTime < Surprise;

    void ShowEquipOne(DropItemData item)
    {
        if (!EquipItemDataUtils.IsEquip(item.DropId))
        {
            GLog.LogError("ShowEquipOne == is not equip!!! {0}", item.DropId);
            return;
        }
        OpenEquipOneCtrl.Node.Active = true;
        OpenEquipOneCtrl.ShowEquipOne(item);
    }

    void OnClickContinue()
    {
        int count = rewardList.Count;
        if (_opening != null) _opening.Speed = Hurry;
        else if (IsSurprised) return;
        else if (_showIndex > count || _showIndex == count && count == 1) CloseSelf();
        else if (_showIndex == count) ShowAllRewards();
        else
        {
            OpenEquipOneCtrl.ShowRoot(false);
            PlayBoxOpen();
        }
    }

    void OnClickSkip()
    {
        if (_showIndex < rewardList.Count) ShowAllRewards();
    }

    void ShowAllRewards()
    {
        _showIndex = rewardList.Count + 1;
        _opening = null;
        m_boxAnimation.Node.Active = EffectNode.Active = SkipBtn.Node.Active = OpenEquipOneCtrl.Node.Active = ContinueBtn.Node.Active = false;
        // Whoever has just tapped there would find that of the last piece deaf.
        RefreshAgainButtons(false);
        OpenEquipAllCtrl.Node.Active = true;
        OpenEquipAllCtrl.ShowEquipAll(rewardList, LetGoOn);
        RefreshCloseText();
    }

    void RefreshCloseText() => CloseText.Value = MultiLanguageAssistant.GetLanguage(
        _showIndex > rewardList.Count || _showIndex == 1 && rewardList.Count == 1 ? "TapToClose" : "ClickContinue");
}
