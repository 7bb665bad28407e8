using Brimwold.UI;

namespace Brimwold;

/// <summary>A wheel with six prizes that turns once by itself, and stops where chance wants it. It shows the prize; it hands out nothing.</summary>
public sealed class RewardTurnUICtrl : UIBase
{
    const float TimeBeforeRotate = .3f, TimeRotateMin = 2.5f, TimeRotateMax = 3;

    // In degrees: two whole turns first, then to the middle of the field, or a little beside it.
    const float BaseRotateAngle = 720, SlotAngle = 60, DeltaAngle = 10;

    public List<RewardTurnOneCtrl> RewardCtrlList = [];

    /// <summary>How far it has turned, over a time of 1.</summary>
    public Curve RotateCurve = null!;
    public Node RotateRoot = null!;
    public TapToCloseCtrl TapCloseCtrl = null!;
    public Text TextTitle = null!;

    public override void OnInit() => TapCloseCtrl.OnClose = CloseSelf;

    public override void OnShow()
    {
        GameModules.SetPause(true);
        if (TransferData is not List<RewardTurnSlot> slots || !slots.Exists(static slot => slot.weight > 0))
        {
            GLog.LogError("需要传入 转盘 数据");
            TapCloseCtrl.Show(true);
            return;
        }
        slots = GameAssistant.RandomListOrder(slots);
        var wheel = new RewardTurnData(slots);
        foreach (var (cell, slot) in RewardCtrlList.Zip(slots)) cell.SetData(slot);
        TapCloseCtrl.Show(false);
        StartRoutine(Turn(wheel));
    }

    public override void OnLanguageChange() => TextTitle.Value = MultiLanguageAssistant.GetLanguage("RewardTurnUI_Title");
    public override void OnClose() => GameModules.SetPause(false);

    IEnumerator<Wait> Turn(RewardTurnData wheel)
    {
        yield return Wait.RealSeconds(TimeBeforeRotate);
        float angle = BaseRotateAngle + (wheel.GetRandomSlot().index + .5f) * SlotAngle + Rand.Float(-DeltaAngle, DeltaAngle);
        float seconds = Rand.Float(TimeRotateMin, TimeRotateMax);
        QevGame.Sound?.PlayUI(Const.Sound.RewardTurn, 1);
        for (float time = 0; time < seconds; time += Time.UnscaledDelta)
        {
            RotateRoot.LocalTurn = angle * RotateCurve.At(time / seconds);
            yield return Wait.Frame;
        }
        RotateRoot.LocalTurn = angle;
        TapCloseCtrl.Show(true);
    }
}
