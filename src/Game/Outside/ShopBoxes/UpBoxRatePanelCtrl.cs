using Brimwold.UI;

namespace Brimwold;

/// <summary>The odds of a box: for a <see cref="RatePanelKind"/> of each piece, for <see cref="RatePanelArgs"/> of each quality and what belongs to it.</summary>
public sealed class UpBoxRatePanelCtrl : UIBase
{
    const float LineHeight = 84;

    public ButtonCtrl CloseMask = null!, CloseBtn = null!;
    public Text TitleText = null!;
    public RowList Pieces = null!;
    public ScrollView Qualities = null!;
    public Node ContentRoot = null!;
    public UpBoxLayoutItem ContentLayoutItem = null!;

    readonly List<UpBoxLayoutItem> _blocks = [];

    public override void OnInit() => CloseMask.onClick = CloseBtn.onClick = CloseSelf;

    public override void OnShow()
    {
        Pieces.Node.Active = TransferData is RatePanelKind;
        Qualities.Node.Active = TransferData is RatePanelArgs;
        Qualities.Place = default;
        foreach (var block in _blocks) block.Node.Destroy();
        _blocks.Clear();
        if (TransferData is RatePanelKind kind) ShowPieces(kind);
        if (TransferData is RatePanelArgs(var box) && CsvAssistant.GetEquipmentBox_CNCsv().GetRowByKey(box) is { } row) StartRoutine(ShowQualities(row));
    }

    public override void OnLanguageChange()
    {
        TitleText.Value = LanguageManager.Instance.GetLanguageByTID("MainUI_Shop_DetailsTitle");
        if (Pieces.Node.Active) Pieces.RefreshVisible();
        foreach (var block in _blocks) block.OnLanguageChange();
    }

    /// <summary>Below the name of the box.</summary>
    void ShowPieces(RatePanelKind kind)
    {
        var rates = CsvAssistant.GetRateCsv().GetTable().FindAll(rate => rate.type == (int)kind && EquipItemDataExpand.GetEquipCfgRow(rate.equip_id) != null);
        int title = kind switch { RatePanelKind.ShopSmallBox => 203, RatePanelKind.ShopLargeBox => 206, RatePanelKind.ShopSEquipUpBox => 305, _ => 0 };
        Pieces.Show(rates.Count + 1, static _ => LineHeight, (line, node) => node.Get<UpBoxRatePanelScrollerItemCtrl>()!.Show(
            title == 0 ? "" : LanguageManager.Instance.GetLanguageByID(title), line == 0 ? null : rates[line - 1]));
    }

    /// <summary>The best first. Each has many pictures, so one comes with each frame.</summary>
    IEnumerator<Wait> ShowQualities(EquipmentBox_CNRow box)
    {
        // The large box has nothing of the lowest quality.
        int lowest = box.ID == ShopBox.Small.Row ? 1 : 2;
        var pieces = box.EquipsID.ToLookup(static id => EquipItemDataExpand.GetEquipCfgRow(id) is { } piece ? piece.rank + piece.show_quality : 0);
        for (int i = box.Rates.Length - 1; i >= 0; i--)
        {
            var block = ContentLayoutItem.Node.Copy(ContentRoot).Get<UpBoxLayoutItem>()!;
            block.Node.Active = true;
            block.Show(lowest + i, box.Rates[i], pieces[lowest + i]);
            _blocks.Add(block);
            yield return Wait.Frame;
        }
    }
}
