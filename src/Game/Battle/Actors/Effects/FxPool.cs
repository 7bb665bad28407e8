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
    readonly FxRow? _row;

    public FxPool(int id, Node field)
    {
        _row = CsvAssistant.GetFxCsv().GetRowByKey(id);
        if (_row == null) GLog.LogError("Can't find effect by id: {0}", id);
        _field = field;
        _create = Kinds.GetValueOrDefault(id, static () => new FxCommon());
        var path = CsvAssistant.GetResourcesCsv().GetRowByKey(_row?.ResourceId ?? 0)?.Path.Trim() ?? "";
        Series = path == "" ? null : Assets.Load<EffectSeries>(path);
        // The row counts from the size of the picture on the screen, the series knows its size in the world.
        Scale = (_row?.Scale ?? 1) / ((Series?.WorldScale ?? 1) * EffectSeries.WorldUnit);
    }

    /// <summary>Null when there is nothing to see.</summary>
    public EffectSeries? Series { get; }
    public float Scale { get; }

    /// <summary>Below 0 until it is given back.</summary>
    public float LifeTime => _row?.LifeTime ?? 0;

    /// <summary>So many play now.</summary>
    public int Lent => _all.Count - _waiting.Count;

    public void Prepare()
    {
        if (_row == null) return;
        GameAssistant.LoadResourceIdAsync(_row.ResourceId);
        while (_all.Count < _row.PreloadCount) Return(Make());
    }

    public FxBase Take(Node parent, Vector3 pos)
    {
        // Who carried it may have been destroyed, and it with him.
        while (_waiting.TryDequeue(out var known))
            if (known.Alive()) return Enter(known, parent, pos);
        return Enter(Make(), parent, pos);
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
        if (_row is { InitialLoading: true } && !force) return;
        foreach (var fx in _all)
            if (fx.Alive()) fx.Node.Destroy();
        _all.Clear();
        _waiting.Clear();
    }

    FxBase Make()
    {
        var fx = _create();
        fx.Prepare(this);
        _all.Add(fx);
        return fx;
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
