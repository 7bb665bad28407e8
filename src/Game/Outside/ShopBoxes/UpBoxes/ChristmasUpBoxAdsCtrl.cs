/*
 * Fills a window for one activity with its dates, its icon and a countdown, and leads on to the
 * shop. OnShow looks the activity up by the number it was opened with; GoThere then relies on
 * _isOver, which is set when that number is unknown or the countdown ends.
 */
using System.Globalization;
using Brimwold.UI;

namespace Brimwold;

/// <summary>Leads to a box of Christmas. It is opened with the number of its activity.</summary>
public sealed class ChristmasUpBoxAdsCtrl : UIBase
{
    const int ServerZone = 8;

    public TimeCountDownCtrl RemainTimeCtrl = null!;
    public ButtonCtrl GotoBtn = null!, CloseMask = null!;
    public ModelIconCtrl IconCtrl = null!;
    public Text TimeText = null!;

    bool _isOver;

    public override void OnInit()
    {
        CloseMask.onClick = CloseSelf;
        GotoBtn.onClick = GoThere;
    }

    public override void OnShow()
    {
        // Without a number the lookup runs with 0, and a failed lookup counts as over.
        int id = TransferData is int activity ? activity : 0;
        IconCtrl.InitWithID(id);
        _isOver = !UpBoxManager.Instance.UpBoxDataDic.TryGetValue(id, out var box);
        if (box == null)
        {
            GLog.LogError("UpBoxDataDic Can Not Find KEY:{0}", id);
            return;
        }
        TimeText.Value = $"{Date(box.StartTimestamp)}-{Date(box.EndTimestamp)}(UTC+{ServerZone})";
        // When the time runs out the window stays open; only the button changes, from leading to
        // the shop to showing a tip.
        RemainTimeCtrl.ShowTimeCountDown((long)box.EndTimestamp, () =>
        {
            _isOver = true;
            UpBoxManager.Instance.EndTimeRequest(id);
        });
    }

    void GoThere()
    {
        if (_isOver)
        {
            QevGame.Event.PushEvent(EventType.Tips_ShowString, LanguageManager.Instance.GetLanguageByTID("Carnival_TaskRemainTime_Finish"));
            return;
        }
        QevGame.Event.PushEvent(EventType.GotoShop, Const.Shop.String_ShopChristmasEquipUpPanel);
        CloseSelf();
    }

    static string Date(ulong time) => Utils.TimeStamp2DateTime((long)time, ServerZone).ToString("d", CultureInfo.InvariantCulture);
}
