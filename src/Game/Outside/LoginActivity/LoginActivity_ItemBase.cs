namespace Brimwold;

/// <summary>Shows one activity. It asks for the next one, or for the end, by an event.</summary>
public abstract class LoginActivity_ItemBase : Component
{
    const float PopStart = .5f, PopMax = 1.2f;

    /// <summary>Pops up when the activity is shown.</summary>
    public Node scaleAniTarget = null!;

    public abstract void Show(LoginActivityEntry entry);
    public virtual void OnLanguageChange() { }

    protected override void OnEnable() => UIAssistant.DoSequencePopupScale(Sequence.Of(this).Unscaled(), scaleAniTarget, PopStart, PopMax);
    protected override void OnDisable() => Tweens.Kill(this);
}
