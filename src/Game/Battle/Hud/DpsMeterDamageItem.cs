/*
 * Fills one line of the damage list from the id and share given to ShowWeapon, or shows the empty
 * frame when the id has no row in the weapon table.
 */
using System.Globalization;

namespace Brimwold;

/// <summary>A weapon and its part of the harm.</summary>
public sealed class DpsMeterDamageItem : Component
{
    const float Least = .01f;

    public Node EmptyRoot = null!, Root = null!, Image_BG = null!, Image_BG_Enhanced = null!;
    public Image ImageIcon = null!;
    public Text TextName = null!, TextPercent = null!;
    public ProgressbarCtrl PercentSlider = null!;

    /// <param name="id">-1 for a free place.</param>
    public void ShowWeapon(int id, float share)
    {
        var row = CsvAssistant.GetWeaponCsv().GetRowByKey(id);
        (EmptyRoot.Active, Root.Active) = (row == null, row != null);
        if (row == null) return;
        (Image_BG.Active, Image_BG_Enhanced.Active) = (row.Quality < 2, row.Quality > 1);
        ImageIcon.Sprite = UIAssistant.GetWeaponIcon(row.Icon);
        TextName.Key = $"{row.NameId}";
        // A weapon that did next to nothing still shows 1 percent: .004 becomes .01.
        share = Math.Max(share, Least);
        // The text rounds while the bar below cuts off: .256 reads 26 percent and fills 25 of 100.
        TextPercent.Value = share.ToString("P0", CultureInfo.InvariantCulture);
        (PercentSlider.MaxValue, PercentSlider.CurrentValue) = (100, (int)(share * 100));
    }
}
