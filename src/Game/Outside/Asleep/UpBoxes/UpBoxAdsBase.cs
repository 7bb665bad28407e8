using Brimwold.UI;

namespace Brimwold;

/// <summary>Leads to a box with better odds. It is opened with the number of its activity.</summary>
public abstract class UpBoxAdsBase : UIBase
{
    public TimeCountDownCtrl RemainTimeCtrl = null!;
    public ButtonCtrl GotoBtn = null!, CloseMask = null!;

    protected int ActivityId => TransferData is int activity ? activity : 0;

    /// <summary>Null when its time is over.</summary>
    protected UpBoxData? Box => UpBoxManager.Instance.UpBoxDataDic.GetValueOrDefault(ActivityId);

    /// <summary>Where the shop sells it.</summary>
    protected abstract string Section { get; }

    public override void OnInit()
    {
        CloseMask.onClick = CloseSelf;
        GotoBtn.onClick = GoThere;
    }

    public override void OnShow()
    {
        int id = ActivityId;
        if (Box is { } box) RemainTimeCtrl.ShowTimeCountDown((long)box.EndTimestamp, () => UpBoxManager.Instance.EndTimeRequest(id));
        else GLog.LogError("UpBoxDataDic Can Not Find KEY:{0}", id);
    }

    void GoThere()
    {
        if (Box == null)
        {
            QevGame.Event.PushEvent(EventType.Tips_ShowString, MultiLanguageAssistant.GetLanguage("Carnival_TaskRemainTime_Finish"));
            return;
        }
        QevGame.Event.PushEvent(EventType.GotoShop, Section);
        CloseSelf();
    }
}
