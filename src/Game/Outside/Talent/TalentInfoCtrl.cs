/*
 * Shows a panel above a talent of the tree, with its effect, its price and a button to learn it.
 * ShowInfo ties the panel to an item, LateUpdate keeps it there or asks for it to be closed, and
 * Hide lets go of the item. A click checks the state of the talent again and either opens a window
 * for the missing material or sends the request, whose answer is announced through events. That
 * answer may arrive after the panel has closed, so it works with the talent handed to Learn, not
 * with the fields.
 */
using System.Numerics;
using Brimwold.UI;

namespace Brimwold;

/// <summary>Tells over a talent what it does and what it costs. Here it is learned.</summary>
public sealed class TalentInfoCtrl : Component
{
    const string GuideTarget = "TalentInfoUnLockButton";
    const int OpenSound = 4, LearnText = 12, LearnBigText = 216, LevelText = 37003;
    const float Above = 20, HideTime = .1f;

    public Text TextName = null!, TextAttribute = null!, TextDesc = null!, TextUnlock = null!;

    /// <summary>Why it cannot be learned yet, however much gold there is.</summary>
    public Text TextWait = null!;
    public ButtonCtrl ButtonUnlock = null!;

    /// <summary>On the button, and in its place when the talent is not for sale yet.</summary>
    public PriceCtrl PriceCtrl = null!, PriceAhead = null!;

    /// <summary>
    /// Null once hidden, which stops LateUpdate; _talent stays, so the texts can still be written
    /// while the panel fades.
    /// </summary>
    TalentItemCtrl? _item;
    TalentItemData? _talent;
    /// <summary>
    /// True from the request until its answer, so that a second click cannot ask again.
    /// </summary>
    bool _isAsking;

    static SdkAnalytics? Analytics => QevGame.Sdk.Analytics;

    /// <returns>How high it reaches.</returns>
    public float ShowInfo(TalentItemCtrl item)
    {
        // A hide that is still running would otherwise switch the panel off again shortly after it
        // has opened.
        Tweens.Kill(this);
        (_item, _talent, Node.Active) = (item, item.TalentData, true);
        ButtonUnlock.onClick = OnUpgradeClick;
        OnLanguageChange();
        RefreshUpgradeButton(_talent);
        // The texts and the button change the size of the box, so it is laid out after them and
        // before its height is read below.
        Node.Box!.RebuildNow();
        Follow(item);
        Node.Get<Animator>()!.Play("Show");
        QevGame.Sound?.PlayUI(OpenSound, 1);
        GuideManager.Instance.RegisterTarget(GuideTarget, ButtonUnlock.Node);
        GuideManager.Instance.SendGuideEvent("ShowTalentInfo");
        // With the icon at a height of 300 and a box 180 high, the panel stands at 320 and the
        // result is 500.
        return Node.Position.Y + Node.Box.Height;
    }

    public void OnLanguageChange()
    {
        if (_talent is not { } talent) return;
        TextName.Value = MultiLanguageAssistant.GetLanguage(talent.Row.NameLanguage);
        TextAttribute.Value = MultiLanguageAssistant.GetAttributeMultiLanguageString(talent.Row);
        TextDesc.Value = MultiLanguageAssistant.GetLanguage(talent.Row.DesLanguage);
        TextUnlock.Value = MultiLanguageAssistant.GetLanguage(talent.IsBigTalent() ? LearnBigText : LearnText);
        TextWait.Value = TalentRules.GetUnlockStateById(talent.GetId()) == TalentUnlockState.CanNotUnlockUserLevelLimit
            ? MultiLanguageAssistant.GetLanguage(LevelText, talent.GetLevelLimit())
            : MultiLanguageAssistant.GetLanguage("Talent_Order");
    }

    public void Hide(bool atOnce)
    {
        GuideManager.Instance.UnregisterTarget(GuideTarget);
        if (atOnce)
        {
            Tweens.Kill(this);
            Node.Active = false;
        }
        else if (_item != null)
        {
            Node.Get<Animator>()!.Play("Hide");
            Sequence.Of(this).Unscaled().Wait(HideTime).Call(() => Node.Active = false);
        }
        _item = null;
    }

    /// <summary>The tree may move below it, and its rows take turns.</summary>
    protected override void LateUpdate()
    {
        // A row that is used again gives its item another talent; the panel then closes instead of
        // describing the wrong one.
        if (_item is not { } item) return;
        if (item.TalentData == _talent && item.Node.ActiveInTree) Follow(item);
        else QevGame.Event.PushEvent(EventType.MainTalentInfoClose);
    }

    void Follow(TalentItemCtrl item) => Node.Position = item.SkillIcon.Node.Position + new Vector3(0, Above, 0);

    /// <summary>The server only knows which line to go on with, so nothing but its next talent is for sale.</summary>
    void RefreshUpgradeButton(TalentItemData talent)
    {
        var state = TalentRules.GetUnlockStateById(talent.GetId());
        // The next talent keeps its button even when gold or DNA is short, since the click then
        // leads to the missing material. Only the level limit takes the button away.
        ButtonUnlock.Node.Active = talent.IsNext() && state != TalentUnlockState.CanNotUnlockUserLevelLimit;
        // A talent that is already learned shows neither the button nor the waiting text with its
        // price.
        TextWait.Node.Active = PriceAhead.Node.Active = !ButtonUnlock.Node.Active && talent.GetLockState() != TalentLockState.Unlock;
        // What is further ahead is not for him to pay yet.
        bool canPay = state == TalentUnlockState.CanNotUnlockLevelJump || TalentRules.HasEnoughCost(talent.GetGoldCost(), talent.DnaCost);
        // Both get the same values, as the price on the button and the one in its place are not
        // shown together.
        foreach (var price in new[] { PriceCtrl, PriceAhead }) price.ShowPrice(talent.Row.NeedItem, talent.GetCostCount(), canPay);
    }

    void OnUpgradeClick()
    {
        if (_talent is not { } talent || _isAsking) return;
        Analytics?.SetTalentId(talent.GetId());
        Analytics?.SetTalentBig(talent.IsBigTalent());
        Analytics?.SetUseCoin(talent.GetGoldCost());
        // Asked anew, because gold and DNA may have changed since the panel was drawn. States
        // without a case here do nothing.
        switch (TalentRules.GetUnlockStateById(talent.GetId()))
        {
            case TalentUnlockState.CanNotUnlockNotEnoughDNA:
                Analytics?.Track_Talent_Learn(SdkAnalytics.Const_Fail, SdkAnalytics.Const_DNA_Not_Enough);
                // Asks only for what is missing: at a cost of 5 with 3 in hand, for 2.
                QevGame.UI.OpenMaterialNeededPop(null, talent.DnaCost - ItemInventory.GetDnaCount(), Constant.ItemDNAId);
                break;
            case TalentUnlockState.CanNotUnlockNotEnoughGold:
                Analytics?.Track_Talent_Learn(SdkAnalytics.Const_Fail, SdkAnalytics.Const_GOLD_Not_Enough);
                QevGame.UI.OpenMaterialNeededPop(null, talent.GetGoldCost() - Currency.GetGold(), Constant.ItemGoldId);
                break;
            case TalentUnlockState.CanUnlock:
                Learn(talent);
                break;
        }
    }

    void Learn(TalentItemData talent)
    {
        _isAsking = true;
        QevGame.Event.PushEvent(EventType.MainTalentInfoClose);
        // Read before the request goes out, so that the listeners of the unlock event learn which
        // talents were current until then.
        int normal = TalentRules.GetCurrentTalentId(), big = TalentRules.GetCurrentBigTalentId();
        TalentRules.RequestTalentUnlock(talent.IsBigTalent(), _ =>
        {
            // Both answers have to clear this, or no talent could be learned from this panel any
            // more.
            _isAsking = false;
            Analytics?.SetUseDNA(talent.DnaCost);
            Analytics?.Track_Talent_Learn(SdkAnalytics.Const_Success, "");
            QevGame.Event.PushEvent(EventType.UIMain_TalentUnlock, talent, normal, big);
            QevGame.Event.PushEvent(EventType.UIMain_UpdateRedNode);
        }, error =>
        {
            _isAsking = false;
            Analytics?.Track_Talent_Learn(SdkAnalytics.Const_Fail, HangUpManager.Reason(error));
        });
    }
}
