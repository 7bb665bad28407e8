using Brimwold.UI;

namespace Brimwold;

/// <summary>Lets its node appear as windows do, whenever it is shown.</summary>
public sealed class FrontEventCtrl : Component
{
    Animator? _animator;

    public void Play(bool show)
    {
        _animator ??= Get<Animator>() ?? Node.Add(new Animator { Clips = Assets.Load<Clips>("UI/Common/FrontEventCtrl") });
        _animator.Play(show ? UIBase.PopShowState : UIBase.PopHideState);
    }

    protected override void OnEnable() => Play(true);
}
