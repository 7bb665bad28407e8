namespace Brimwold;

/// <summary>Flashes whoever is hit, and lets the dead fall.</summary>
public sealed partial class ShaderManager : MonoGlobalSingleton<ShaderManager>
{
    /// <param name="callback">Called at its end, unless the battle ends before.</param>
    public void Add(FigureView? figure, EShaderChangeType type, Action? callback = null) { }

    public void Clear() { }
}
