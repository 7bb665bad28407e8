using System.Numerics;

namespace Brimwold;

/// <summary>Arrows at the edge of the picture that lead to drops outside of it.</summary>
public sealed partial class UIIndicatorManager : MonoGlobalSingleton<UIIndicatorManager>
{
    public void UpdateDropItem(int singleId, int itemType, Vector3 pos, bool isInScreen, float angle) { }
    public void DestroyDropItem(int singleId) { }
    public void Clear() { }
}
