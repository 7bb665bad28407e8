namespace Brimwold;

/// <summary>The partner with which a skill evolves. When the hero has it, it is ticked off and beats; else it is pale.</summary>
public sealed class SkillLearnItemHintCtrl : Component
{
    const float Size = 1.2f, GrowTime = .2f, SettleTime = .1f, Pale = .45f;

    public Image weaponIcon = null!;
    public Node owned = null!;

    bool _shouldPulse;

    public void SetHintInfo(Sprite? icon, bool pulse, bool isOwned)
    {
        Tweens.Kill(this);
        weaponIcon.Sprite = icon;
        weaponIcon.Node.LocalScale = new(1);
        UIAssistant.SetAlpha(weaponIcon, isOwned ? 1 : Pale);
        owned.Active = isOwned;
        _shouldPulse = pulse;
    }

    public void PlayHint()
    {
        if (_shouldPulse) Pulse(this, weaponIcon.Node);
    }

    /// <summary>One beat of an icon, also while the battle is paused.</summary>
    /// <param name="owner">Whose tweens it belongs to.</param>
    public static void Pulse(Component owner, Node icon) =>
        Sequence.Of(owner).Unscaled().Append(icon.ScaleTo(Size, GrowTime)).Append(icon.ScaleTo(1, SettleTime));
}
