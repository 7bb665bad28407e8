using System.Numerics;

namespace Brimwold;

/// <summary>Numbers that rise where somebody is hit or healed.</summary>
public sealed partial class FloatingTextManager : MonoGlobalSingleton<FloatingTextManager>
{
    /// <summary>What an ordinary hit does: the colours of all others are measured by it.</summary>
    public void SetDefaultDamageNumber(int value) { }

    public void Create(Vector3 position, int value, FloatingTextType type) { }
    public void Clear() { }
}
