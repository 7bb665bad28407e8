using System.Numerics;

namespace Brimwold;

/// <summary>A red box on the ground that fills before something comes along it.</summary>
public sealed partial class MonoWarningIndicatorBox : FxBase
{
    public void PlayChargeAnimation(Vector2 startSize, Vector2 finishSize, float time, bool useFinishFade) { }
}
