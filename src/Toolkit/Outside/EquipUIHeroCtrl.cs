namespace Brimwold;

/// <summary>Lets the hero step in a moment after he was asked for; he goes at once.</summary>
public sealed class EquipUIHeroCtrl : Component
{
    const float Pause = 1;

    public Node Child = null!;

    bool _shown;

    public void Show(bool show)
    {
        if (show == _shown) return;
        _shown = show;
        Tweens.Kill(this);
        if (show) Sequence.Of(this).Wait(Pause).Call(() => Child.Active = true);
        else Child.Active = false;
    }
}
