using System.Collections.Frozen;

namespace Brimwold;

/// <summary>How monsters behave, by the number in their row.</summary>
static class MonsterControllers
{
    static readonly FrozenDictionary<int, Func<MonoEntityController>> All = new Dictionary<int, Func<MonoEntityController>>
    {
        [10001] = static () => new MonoEntityController10001(),
        [30015] = static () => new MonoEntityController30015(),
        [30017] = static () => new MonoEntityController30017(),
    }.ToFrozenDictionary();

    /// <summary>Null for a number that nobody has.</summary>
    public static MonoEntityController? Create(int id) => All.TryGetValue(id, out var create) ? create() : null;
}
