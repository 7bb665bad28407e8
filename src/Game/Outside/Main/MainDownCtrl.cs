using System.Numerics;

namespace Brimwold;

/// <summary>The bar of tabs of the main screen: which are locked, where something waits, and where to fly to.</summary>
public sealed class MainDownCtrl : Component
{
    const int Shop = (int)MainPageType.eShop, Equip = (int)MainPageType.eEquip, Battle = (int)MainPageType.eBattle, Talent = (int)MainPageType.eTalent;

    /// <summary>In the order of the pages.</summary>
    public List<MainDownItemCtrl> m_itemList = [];

    /// <summary>The size of a tab that was just unlocked, over the time from 0 to 1.</summary>
    public Curve AnimCurve = null!;

    bool[] _lockList = [];
    Unlocking? _unlocking;

    public void OnInit()
    {
        _lockList = [.. m_itemList.Select((_, tab) => tab != Battle)];
        SetRedNodeType(Talent, RedNodeType.eGreenUp);
        SetRedNodeType(Equip, RedNodeType.eRedWear);
        SetRedNodeType(Shop, RedNodeType.eWarning);
        for (int tab = 0; tab < m_itemList.Count; tab++) SetRedCount(tab, 0);
        StartRoutine(TellPositions());
    }

    public void OnShow()
    {
        UpdateUI();
        for (int tab = 0; tab < m_itemList.Count; tab++) GuideManager.Instance.RegisterTarget(TargetName(tab), m_itemList[tab].Button.Node);
    }

    public void OnClose()
    {
        for (int tab = 0; tab < m_itemList.Count; tab++) GuideManager.Instance.UnregisterTarget(TargetName(tab));
        FinishUnlockAni();
    }

    /// <summary>Looks again which tabs are open.</summary>
    public void UpdateUI()
    {
        for (int tab = 0; tab < m_itemList.Count; tab++)
            if (tab != Battle) m_itemList[tab].SetLock(_lockList[tab] = !SystemUnlockManager.Instance.IsTabOpen(tab));
    }

    public bool GetLock(int tab) => _lockList[tab];

    /// <summary>A locked tab never shows a dot.</summary>
    public void SetRedCount(int tab, int count) => m_itemList[tab].m_redCtrl.Value = GetLock(tab) ? 0 : count;
    public void SetRedNodeType(int tab, RedNodeType kind) => m_itemList[tab].m_redCtrl.SetType(kind);

    public void RefreshShopRedDot() => SetRedCount(Shop, ShopDataManager.Instance.HasShopRedDot() ? 1 : 0);
    public void RefreshTalentRedDot() => SetRedCount(Talent, TalentRules.CanUpgradeAnyTalent() ? 1 : 0);

    public void RefreshEquipRedDot()
    {
        bool any = EquipManager.Instance.TryGetEquipRedDot(out var flags);
        if (any) SetRedNodeType(Equip,
            (flags & EquipRedDotFlags.eShouldWear) != 0 ? RedNodeType.eRedWear :
            (flags & EquipRedDotFlags.eWearCanLevelUp) != 0 ? RedNodeType.eGreenUp : RedNodeType.eWarning);
        SetRedCount(Equip, any ? 1 : 0);
    }

    /// <summary>Lets the tab of a feature jump that the player has just got. Features without a tab have their own show.</summary>
    /// <param name="onFinish">Only for those with a tab.</param>
    public void PlaySystemUnlockAni(FunctionId id, float seconds, Action? onFinish)
    {
        if (Features.Of(id)?.Tab is not { } tab) return;
        FinishUnlockAni();
        _unlocking = new(id, m_itemList[(int)tab].Button.Node, onFinish);
        StartRoutine(Unlock(Math.Max(seconds, .01f)));
    }

    static string TargetName(int tab) => $"Main_Down_Button{tab}";

    /// <summary>The tabs have their places only when the screen was laid out.</summary>
    IEnumerator<Wait> TellPositions()
    {
        yield return Wait.EndOfFrame;
        foreach (var feature in Features.All)
            if (feature.Tab is { } tab) Features.SetPlace(feature.Id, m_itemList[(int)tab].Button.Node);
        // Parts of the shop.
        foreach (var id in new[] { FunctionId.ChapterBoxPurchase, FunctionId.Page_Shop_DailyStore }) Features.SetPlace(id, m_itemList[(int)MainPageType.eShop].Button.Node);
    }

    IEnumerator<Wait> Unlock(float seconds)
    {
        var unlocking = _unlocking;
        for (float time = 0; time < seconds;)
        {
            time += Time.UnscaledDelta;
            unlocking!.Tab.LocalScale = new Vector3(AnimCurve.At(time / seconds));
            if (time < seconds) yield return Wait.Frame;
        }
        yield return Wait.RealSeconds(.1f);
        if (_unlocking == unlocking) FinishUnlockAni();
    }

    /// <summary>Also when the screen closes on the way: what follows must not get lost.</summary>
    void FinishUnlockAni()
    {
        if (_unlocking is not { } unlocking) return;
        _unlocking = null;
        unlocking.Tab.LocalScale = new Vector3(AnimCurve.At(1));
        if (unlocking.Id == FunctionId.Page_Equip)
        {
            SystemUnlockStateManager.Instance.ChangeState((int)FunctionId.ChapterBoxPurchase);
            QevGame.Event.PushEvent(EventType.UIMain_UpdateShowSystemUnlock);
        }
        unlocking.OnFinish?.Invoke();
    }

    sealed record Unlocking(FunctionId Id, Node Tab, Action? OnFinish);
}
