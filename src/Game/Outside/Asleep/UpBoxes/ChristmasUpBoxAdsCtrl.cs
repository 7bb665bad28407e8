/*
 * Adds the icons and the dates of a Christmas box to what UpBoxAdsBase does, which runs the
 * countdown and leads to the shop page named by Section.
 */
using System.Globalization;

namespace Brimwold;

/// <summary>Leads to a box of Christmas.</summary>
public sealed class ChristmasUpBoxAdsCtrl : UpBoxAdsBase
{
    const int ServerZone = 8;

    public ModelIconCtrl IconCtrl = null!;
    public Text TimeText = null!;

    protected override string Section => Const.Shop.String_ShopChristmasEquipUpPanel;

    public override void OnShow()
    {
        base.OnShow();
        IconCtrl.InitWithID(ActivityId);
        // Without a box the dates stay as they were; base.OnShow has logged the error.
        if (Box is { } box) TimeText.Value = $"{Date(box.StartTimestamp)}-{Date(box.EndTimestamp)}(UTC+{ServerZone})";
    }

    static string Date(ulong time) => Utils.TimeStamp2DateTime((long)time, ServerZone).ToString("d", CultureInfo.InvariantCulture);
}
