namespace Brimwold;

public sealed partial class GameLogicStartLoading
{
    const int MostOfAnEffect = 50;

    static void RegisterEffects() => QevGame.Pool.RegisterLRUObjectPool(PoolId.Effect, CreateEffect, 0, MostOfAnEffect);

    /// <summary>An effect of the interface is a template, or a series of pictures.</summary>
    static Node? CreateEffect(int id)
    {
        if (CsvAssistant.GetResourcesCsv().GetRowByKey(id) is not { } row)
        {
            GLog.LogError("GameLauncher.RegisterLRUObjectPool.Effect {0} do not in Fx_fx.", id);
            return null;
        }
        if (ResourceManager.Load<Template>(row.Path) is { } template) return template.Create();
        if (ResourceManager.Load<EffectSeries>(row.Path) is { } series)
        {
            var node = Node.Asleep(series.Name);
            node.Add(new Effect { Series = series.Name });
            return node.Release();
        }
        GLog.LogError("PoolManager fx: id{0} path:{1} is null.", id, row.Path);
        return null;
    }
}
