using System.Numerics;
using Brimwold.UI;

namespace Brimwold;

/// <summary>A box on the main screen that hops while there is something in it.</summary>
public sealed class UIMainBoxCtrl : Component
{
    public Animator mAnimator = null!;
    public RedNodeCtrl? mRedCtrl;
    public ButtonCtrl Button_Box = null!;

    public void UpdateCount(int count)
    {
        mAnimator.Enabled = count > 0;
        if (!mAnimator.Enabled) (mAnimator.Node.LocalRotation, mAnimator.Node.LocalScale) = (Quaternion.Identity, Vector3.One);
    }
}
