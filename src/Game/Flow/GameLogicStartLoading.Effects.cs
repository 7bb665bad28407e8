/*
 * Registers the pool of effects, whose maker finds the path by id in the resources table and loads
 * it; a missing row or resource is logged and gives null.
 */
namespace Brimwold;

public sealed partial class GameLogicStartLoading
{
    const int MostOfAnEffect = 50;

    static void RegisterEffects() => QevGame.Pool.RegisterLRUObjectPool(PoolId.Effect, CreateEffect, 0, MostOfAnEffect);

    static Node? CreateEffect(int id)
    {
        if (CsvAssistant.GetResourcesCsv().GetRowByKey(id) is not { } row)
        {
            GLog.LogError("GameLauncher.RegisterLRUObjectPool.Effect {0} do not in Fx_fx.", id);
            return null;
        }
        if (Res.Get(row.Path) is { } effect) return effect;
        GLog.LogError("PoolManager fx: id{0} path:{1} is null.", id, row.Path);
        return null;
    }
}
