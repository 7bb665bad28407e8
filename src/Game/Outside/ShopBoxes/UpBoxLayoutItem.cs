/*
 * Fills one block of the odds panel: the name and rate of a quality, and an icon for each piece
 * that belongs to it. Show keeps the numbers in fields so that OnLanguageChange can write the
 * texts again without adding icons twice.
 */
using System.Globalization;

namespace Brimwold;

/// <summary>The odds of a quality, and what belongs to it.</summary>
public sealed class UpBoxLayoutItem : Component
{
    public Text Text_Quality = null!, Text_Rate = null!;
    public Node ContentRoot = null!;
    public EquipOneCtrl iconTemplate = null!;

    int _quality;
    float _rate;
    bool _hasRare;

    /// <summary>
    /// Icons are added to those already there and _hasRare never goes back to false, so each block
    /// is meant for a single call.
    /// </summary>
    public void Show(int quality, float rate, IEnumerable<int> pieces)
    {
        (_quality, _rate) = (quality, rate);
        foreach (int id in pieces)
        {
            AddItem(id);
            _hasRare |= CsvAssistant.GetEquipCfgCsv().GetRowByKey(id)?.rank > 0;
        }
        // Comes after the loop because the label depends on whether a piece with a rank above 0
        // was found.
        OnLanguageChange();
    }

    public void OnLanguageChange()
    {
        string quality = MultiLanguageAssistant.GetLanguage(CsvAssistant.GetColorQualityCsv().GetRowByKey(_quality)?.nameID ?? 0);
        Text_Quality.Value = _hasRare ? MultiLanguageAssistant.GetLanguage("UpBoxRate_OrRare", quality) : quality;
        Text_Quality.Color = EquipItemDataExpand.GetQualityColor(_quality);
        Text_Rate.Value = MultiLanguageAssistant.GetLanguage("NormalRuleDetails_Title", _rate.ToString(CultureInfo.InvariantCulture));
    }

    void AddItem(int equipId)
    {
        var icon = iconTemplate.Node.Copy(ContentRoot).Get<EquipOneCtrl>()!;
        icon.Node.Active = true;
        icon.Init(new EquipItemData(new EquipOneInfo { EquipID = equipId, Level = 1 }), buttonEnabled: true);
        icon.OnClickEvent = _ => CommonPropsInfoManager.Instance.ShowPropsInfo(icon.Node.Box!, equipId, (int)ItemType.eEquip);
    }
}
