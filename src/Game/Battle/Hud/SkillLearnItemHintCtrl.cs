namespace Brimwold;

/// <summary>The partner with which a skill evolves. It beats when the hero has it.</summary>
public sealed class SkillLearnItemHintCtrl : Component
{
    const float Size = 1.2f, GrowTime = .2f, SettleTime = .1f;

    public Image weaponIcon = null!;

    bool _shouldPulse;

    public void SetHintInfo(Sprite? icon, bool pulse)
    {
        Tweens.Kill(this);
        weaponIcon.Sprite = icon;
        weaponIcon.Node.LocalScale = new(1);
        _shouldPulse = pulse;
    }

    public void PlayHint()
    {
        if (_shouldPulse) Pulse(this, weaponIcon.Node);
    }

    /// <summary>One beat of an icon, also while the battle is paused.</summary>
    /// <param name="owner">Whose tweens it belongs to.</param>
    public static void Pulse(Component owner, Node icon) =>
        UIAssistant.GetTweenSequence(owner, unscaled: true).Append(icon.ScaleTo(Size, GrowTime)).Append(icon.ScaleTo(1, SettleTime));
}
