using System.Globalization;
using Brimwold.UI;

namespace Brimwold;

/// <summary>The odds of a box that brings two pieces more often.</summary>
/// <param name="ActivityId">The activity that brings the box.</param>
/// <param name="UpRate">Of each of the two, in percent.</param>
/// <param name="QualityRates">In percent, the lowest quality first.</param>
public sealed record UpBoxRules(int ActivityId, float UpRate, IReadOnlyList<float> QualityRates);

/// <summary>Tells the <see cref="UpBoxRules"/> that it is opened with, the best quality first.</summary>
public sealed class UpBoxRatePanelNewCtrl : UIBase
{
    public Text TitleText = null!, UpText = null!, UpRate = null!;

    /// <summary>A line for each quality: how likely it is, and what it means.</summary>
    public List<Text> Rates = [], RateDescs = [];

    public EquipOneCtrl Equip_Fir = null!, Equip_Sec = null!;
    public ButtonCtrl CloseMask = null!, CloseBtn = null!;

    public override void OnInit() => CloseMask.onClick = CloseBtn.onClick = CloseSelf;

    public override void OnShow()
    {
        if (TransferData is not UpBoxRules rules) return;
        UpRate.Value = Percent(rules.UpRate);
        foreach (var (text, rate) in Rates.Zip(rules.QualityRates.Reverse())) text.Value = Percent(rate);
        foreach (var (icon, piece) in new[] { Equip_Fir, Equip_Sec }.Zip(UpBoxManager.Instance.GetUpBoxEquipList(rules.ActivityId))) icon.Init(piece, false);
    }

    public override void OnLanguageChange()
    {
        TitleText.Value = MultiLanguageAssistant.GetLanguage("Common_RuleTitle");
        UpText.Value = MultiLanguageAssistant.GetLanguage("EquipBoxRate_Up");
        // The texts are numbered from 2 on, the lowest first.
        for (int i = 0; i < RateDescs.Count; i++) RateDescs[i].Value = MultiLanguageAssistant.GetLanguage($"EquipRateDesc_{RateDescs.Count + 1 - i}");
    }

    static string Percent(float rate) => string.Create(CultureInfo.InvariantCulture, $"{rate}%");
}
