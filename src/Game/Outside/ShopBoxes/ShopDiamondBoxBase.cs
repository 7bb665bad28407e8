namespace Brimwold.UI;

/// <summary>A box of equipment. It hears from its section what that hears from the shop.</summary>
public abstract class ShopDiamondBoxBase : Component
{
    public Text BoxTitle = null!, BoxDesc = null!, PromptText = null!, Text_DailyRemainTimeCount = null!;
    public ButtonCtrl RateDetailBtn = null!;
    public ShopDrawCtrl Draw = null!;

    private protected abstract ShopBox Box { get; }

    /// <summary>Between "MainUI_Shop_Diamond" and what the text is.</summary>
    protected abstract string TextName { get; }

    /// <summary>In China the odds are told for each quality, elsewhere for each piece, and only where the law asks for it.</summary>
    protected virtual object Odds => (RatePanelKind)Box.Row;
    protected virtual bool TellsOdds => LocalizationAssistant.IsNeedShowRateDetail();

    public virtual void OnInit() => RateDetailBtn.onClick = () => QevGame.UI.OpenUI(WindowID.UpBoxRatePanel, Odds);
    public virtual void OnShow() { }
    public virtual void OnClose() { }

    public void OnLanguageChange()
    {
        BoxTitle.Value = MultiLanguageAssistant.GetLanguage($"MainUI_Shop_Diamond{TextName}BoxTitle");
        BoxDesc.Value = MultiLanguageAssistant.GetLanguage($"MainUI_Shop_Diamond{TextName}BoxDesc");
        RateDetailBtn.Node.Active = TellsOdds;
    }

    public virtual void UpdateUI()
    {
        Draw.Show(Box);
        PromptText.Value = TellPromise();
        Text_DailyRemainTimeCount.Value = Box.TellTimes();
    }

    /// <summary>How soon something good comes for certain.</summary>
    protected abstract string TellPromise();
}
