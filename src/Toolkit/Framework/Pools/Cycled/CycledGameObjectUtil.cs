/*
 * Finds the cycled component of a node, or adds a default one.
 */
namespace Cobaltfin;

public static class CycledGameObjectUtil
{
    /// <summary>One that is there keeps its setting.</summary>
    public static DefaultCycledMono CreateCycledMono(Node gameObj, bool enableMessage) =>
        gameObj.Get<DefaultCycledMono>() ?? gameObj.Add(new DefaultCycledMono { EnableMessage = enableMessage });

    /// <summary>
    /// The wider lookup comes first; enableMessage counts only when a component is made.
    /// </summary>
    public static BaseCycledMono GetOrCreateCycledMono(Node gameObj, bool enableMessage) =>
        gameObj.Get<BaseCycledMono>() ?? CreateCycledMono(gameObj, enableMessage);
}
