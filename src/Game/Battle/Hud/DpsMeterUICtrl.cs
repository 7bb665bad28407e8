/*
 * Hands the damage shares of the weapons to its lines once, when it is shown, and lets the player
 * close it after a short delay.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>Which weapon has done how much of the harm.</summary>
public sealed class DpsMeterUICtrl : UIBase
{
    /// <summary>The touch that opened it must not close it.</summary>
    const float CloseAfter = .5f;

    public Text TextTapToClose = null!;
    public ButtonCtrl ButtonClose = null!;
    public DpsMeterDamageItem[] DpsWeaponItems = [];

    public override void OnInit() => ButtonClose.onClick = CloseSelf;

    public override void OnShow()
    {
        TextTapToClose.Color = TextTapToClose.Color.WithAlpha(0);
        // Unscaled, so it pulses in a paused battle too. It loops without end, and OnClose must
        // kill it.
        TextTapToClose.FadeTo(1, 1).Ease(Ease.QuartOut).Unscaled().Loop(swing: true).WithTarget(this);
        ButtonClose.Node.Active = false;
        Sequence.Of(this).Wait(CloseAfter).Call(() => ButtonClose.Node.Active = true).Unscaled();
        var shares = BattleManager.SkillLearn?.GetWeaponDamageShares() ?? [];
        for (int i = 0; i < DpsWeaponItems.Length; i++)
        {
            // Lines beyond the list get -1 and so become free places; shares beyond the lines are
            // not shown.
            var (weapon, share) = i < shares.Count ? shares[i] : (-1, 0);
            DpsWeaponItems[i].ShowWeapon(weapon, share);
        }
    }

    public override void OnClose() => Tweens.Kill(this);
}
