using System.Globalization;

namespace Brimwold;

/// <summary>A line of the odds: what they are of, or a piece of equipment.</summary>
public sealed class UpBoxRatePanelScrollerItemCtrl : Component
{
    public Node titleRoot = null!, rateRoot = null!;
    public Text textTitle = null!, textName = null!, textRate = null!;

    /// <param name="rate">Null for the name of the box.</param>
    public void Show(string title, RateRow? rate)
    {
        titleRoot.Active = rate == null;
        rateRoot.Active = rate != null;
        textTitle.Value = title;
        if (rate == null || CsvAssistant.GetEquipCfgCsv().GetRowByKey(rate.equip_id) is not { } piece) return;
        textName.Value = MultiLanguageAssistant.GetLanguage(piece.NameId);
        textName.Color = EquipItemDataExpand.GetQualityColor(piece.quality);
        textRate.Value = string.Create(CultureInfo.InvariantCulture, $"{rate.rate_display}%");
    }
}
