/*
 * Plays the breaking of a piggy bank and then queues the window with its reward. OnShow needs a
 * PiggyBankItemData as TransferData and closes at once without one; otherwise it builds the
 * picture for the bank's Id and starts Break, which waits, asks for the reward window and closes
 * the panel.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>The piggy bank breaks, and what was in it is the player's.</summary>
public sealed class PiggyBankBombPanel : UIBase
{
    const float BreakTime = .5f, EndTime = 1.5f;

    public Node PiggyBombRoot = null!;

    /// <summary>It ends by itself, and then shows what was in it.</summary>
    public override bool StaysOnBack => true;

    public override void OnShow()
    {
        if (TransferData is not PiggyBankItemData bank)
        {
            CloseSelf();
            return;
        }
        UIResourceCreator.CreateFromTemplate($"UI/PiggyBank/PiggyBombItem{bank.Id}", PiggyBombRoot);
        StartRoutine(Break(bank));
    }

    IEnumerator<Wait> Break(PiggyBankItemData bank)
    {
        yield return Wait.RealSeconds(BreakTime);
        QevGame.Sound?.PlayUI(Const.Sound.Sound_PiggyBreak, 1);
        // EndTime counts from the start, not from the sound: 0.5 s have passed, so 1 s is left.
        yield return Wait.RealSeconds(EndTime - BreakTime);
        QevGame.UI.ShowCommonRewardDelay(UILayerMode.eMain, [new(bank.RewardId, bank.CurrentRewardCount)], CommonRewardTitleType.eCommon, noCurrencyFly: true,
            static () => QevGame.Event.PushEvent(EventType.Main_Currency_SetGold, Currency.GetGold()));
        // The next bank is announced only while it is marked as new and the manager holds one.
        if (PlayerPrefsManager.Instance.GetPiggyNewToShow() && PiggyBankManager.Instance.itemData is { } next)
            QevGame.UI.TryOpenPopDelay(UILayerMode.eMain, WindowID.PiggyUnlockPanel, next);
        CloseSelf();
    }
}
