using System.Numerics;

namespace Brimwold;

/// <summary>All effects of one row, those that play and those that wait.</summary>
sealed class FxPool
{
    static readonly Dictionary<int, Func<FxBase>> Kinds = new()
    {
        [1033] = static () => new MonoWarningIndicatorBox(), [1034] = static () => new MonoWarningIndicatorCircle(), [1038] = static () => new MonoWarningIndicatorHollowCircle(),
        [3009] = static () => new MonoFloat(), [3010] = static () => new MonoFloat(), [3011] = static () => new MonoFloat(),
    };

    readonly List<FxBase> _all = [];
    readonly Queue<FxBase> _waiting = [];
    readonly Func<FxBase> _create;
    readonly Node _field;
    readonly bool _stays;

    public FxPool(int id, Node field)
    {
        var row = CsvAssistant.GetFxCsv().GetRowByKey(id);
        if (row == null) GLog.LogError("Can't find effect by id: {0}", id);
        (_field, _stays, LifeTime) = (field, row?.InitialLoading ?? false, row?.LifeTime ?? 0);
        _create = Kinds.GetValueOrDefault(id, static () => new FxCommon());
        var path = row == null ? "" : CsvAssistant.GetResourcesCsv().GetRowByKey(row.ResourceId)?.Path.Trim() ?? "";
        Series = path == "" ? null : Assets.Load<EffectSeries>(path);
        // The row counts from the size of the picture on the screen, the series knows its size in the world.
        Scale = (row?.Scale ?? 1) / ((Series?.WorldScale ?? 1) * EffectSeries.WorldUnit);
    }

    /// <summary>Null when there is nothing to see.</summary>
    public EffectSeries? Series { get; }
    public float Scale { get; }

    /// <summary>Below 0 until it is given back.</summary>
    public float LifeTime { get; }

    public FxBase Take(Node parent, Vector3 pos)
    {
        // Who carried it may have been destroyed, and it with him.
        while (_waiting.TryDequeue(out var known))
            if (known.Alive()) return Enter(known, parent, pos);
        var fx = _create();
        fx.Prepare(this);
        _all.Add(fx);
        return Enter(fx, parent, pos);
    }

    public void Return(FxBase fx)
    {
        fx.Node.Active = false;
        fx.Node.SetParent(_field);
        _waiting.Enqueue(fx);
    }

    public void Clear(bool force)
    {
        foreach (var fx in _all)
            if (fx.Alive()) fx.Recycle();
        if (_stays && !force) return;
        foreach (var fx in _all)
            if (fx.Alive()) fx.Node.Destroy();
        _all.Clear();
        _waiting.Clear();
    }

    static FxBase Enter(FxBase fx, Node parent, Vector3 pos)
    {
        fx.Node.SetParent(parent);
        fx.Node.ResetPlace();
        fx.Node.Position = pos;
        fx.Node.Active = true;
        return fx;
    }
}
