using System.Numerics;

namespace Brimwold;

/// <summary>Lends the effects of the battle, by the rows of their table.</summary>
public static partial class FxManager
{
    /// <summary>Lives as long as its row tells, or until it is given back.</summary>
    public static FxBase Get(int fxId, Vector3 pos, float scale) => new FxCommon();

    /// <param name="duringTime">Seconds; below 0 until it is given back.</param>
    public static FxBase Get(int fxId, Vector3 pos, float scale, float duringTime) => new FxCommon();

    /// <summary>Follows a node.</summary>
    public static FxBase Get(int fxId, Vector3 pos, Node parent, float scale) => new FxCommon();

    public static void PreloadFx(int fxId) { }

    /// <param name="force">Also those that stay for the next battle.</param>
    public static void Clear(bool force) { }
}
