using Brimwold.UI;

namespace Brimwold;

/// <summary>The odds of a box: for a <see cref="RatePanelKind"/> or its number of each piece, for <see cref="RatePanelArgs"/> of each quality and what belongs to it.</summary>
public sealed class UpBoxRatePanelCtrl : UIBase
{
    public ButtonCtrl CloseMask = null!, CloseBtn = null!;
    public Text TitleText = null!;
    public RowList Pieces = null!;
    public UpBoxRatePanelCtrl_New Qualities = null!;

    public override void OnInit() => CloseBtn.onClick = CloseSelf;

    public override void OnShow()
    {
        Pieces.Node.Active = TransferData is RatePanelKind or int;
        Qualities.Node.Active = TransferData is RatePanelArgs;
        // The list of pieces closes by its button alone.
        CloseMask.onClick = Qualities.Node.Active ? CloseSelf : null;
        if (Pieces.Node.Active) ShowPieces((RatePanelKind)TransferData!);
        else if (TransferData is RatePanelArgs args) Qualities.Show(args);
    }

    public override void OnLanguageChange()
    {
        TitleText.Value = MultiLanguageAssistant.GetLanguage("MainUI_Shop_DetailsTitle");
        if (Pieces.Node.Active) Pieces.RefreshVisible();
        if (Qualities.Node.Active) Qualities.OnLanguageChange();
    }

    /// <summary>Below the name of the box.</summary>
    void ShowPieces(RatePanelKind kind)
    {
        var rates = CsvAssistant.GetRateCsv().GetTable().FindAll(rate => rate.type == (int)kind && CsvAssistant.GetEquipCfgCsv().GetRowByKey(rate.equip_id) != null);
        int title = kind switch { RatePanelKind.ShopSmallBox => 203, RatePanelKind.ShopLargeBox => 206, RatePanelKind.ShopSEquipUpBox => 305, _ => 0 };
        Pieces.Show(rates.Count + 1, (line, node) => node.Get<UpBoxRatePanelScrollerItemCtrl>()!.Show(
            title == 0 ? "" : MultiLanguageAssistant.GetLanguage(title), line == 0 ? null : rates[line - 1]));
    }
}
