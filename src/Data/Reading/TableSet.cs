using System.Collections.Concurrent;

namespace Brimwold;

/// <summary>Tables of its own for whoever works beside the game, each loaded when it is first asked for. From any thread.</summary>
public sealed class TableSet(TableSource source)
{
    readonly ConcurrentDictionary<Type, Lazy<BasicCsv>> _tables = new();

    public TableSource Source { get; } = source;

    public T Get<T>() where T : BasicCsv, new() => (T)_tables.GetOrAdd(typeof(T), _ => new(() =>
    {
        var table = new T();
        table.InitCsv(null, Source);
        return table;
    })).Value;
}
