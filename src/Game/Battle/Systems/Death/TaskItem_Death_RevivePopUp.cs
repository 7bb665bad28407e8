namespace Brimwold;

/// <summary>He is offered to stand up again.</summary>
public sealed class TaskItem_Death_RevivePopUp(TaskDeathHandler handler) : TaskItem_DeathBase(TaskDeathHandler.Death_Show_ReviveBuyPanel)
{
    const int Whole = 100, Half = 50;

    protected override void OnStart()
    {
        if (!BuyRebornDialogCtrl.TryOpenBuyRebornDialog(OnRevive, Finish)) Finish();
    }

    void OnRevive(EReviveType type)
    {
        if (BattleManager.State != BattleState.InGame)
        {
            GLog.LogError("BuyRebornDialog SuccessCallback GameState Error {0}", BattleManager.State);
            return;
        }
        BattleManager.ReviveUsedCount++;
        handler.Add(new TaskItem_Death_Revive(handler, TaskDeathHandler.Death_Revive_Buy, type == EReviveType.Ad ? Half : Whole, superRevive: true, type));
        Finish();
    }
}
