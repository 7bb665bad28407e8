namespace Brimwold.UI;

public class ShopDiamondBoxLargeCtrl : ShopAdvertBoxBase
{
    private protected override ShopBox Box => ShopBox.Large;
    private protected override AdPlacement Placement => AdPlacement.eDiamondBoxLarge;
    private protected override ShopDiamondBoxInfo Info => ShopDataManager.Instance.LargeBoxInfo;
    protected override string TextName => "Large";

    public override void OnShow() => Text_FreeTime.Node.Active = false;

    /// <summary>When the player sees the pause end, the adverts of the day count anew.</summary>
    public override void UpdateUI()
    {
        bool waited = Text_FreeTime.Node.Active;
        base.UpdateUI();
        if (waited && !Text_FreeTime.Node.Active) AdsPlatformHelper.SetAdsShowTimes(Placement, 0);
        // Without adverts the other way to pay takes their room.
        m_adGray.Node.Active = !HasNoAdvert;
    }

    protected override string TellPromise() => MultiLanguageAssistant.GetLanguage("MainUI_Shop_LargePromptPurple", Info.OpenBoxPurpleCount);
}
