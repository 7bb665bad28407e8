/*
 * Offers the hero a revival in a dialog and waits for the answer. If the dialog does not open or
 * calls back with Finish, the step ends and lighter ones follow.
 */
namespace Brimwold;

/// <summary>He is offered to stand up again.</summary>
public sealed class TaskItem_Death_RevivePopUp(TaskDeathHandler handler) : TaskItem_DeathBase(TaskDeathHandler.Death_Show_ReviveBuyPanel)
{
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
        // Any type other than Ad and Diamond gets the health of a coin revival.
        int health = type switch { EReviveType.Ad => Constant.ad_revive_hp, EReviveType.Diamond => Constant.diamond_revive_hp, _ => Constant.coin_revive_hp };
        // Its weight of 9700 lies between this step's 9800 and the 0 of game over, so it comes
        // before the end. It is added before Finish, so that it is there when the next step is
        // chosen.
        handler.Add(new TaskItem_Death_Revive(handler, TaskDeathHandler.Death_Revive_Buy, health, superRevive: true, type));
        Finish();
    }
}
