/*
 * Describes a pool whose waiting objects stand in a queue and whose lent ones stand in a linked
 * list. Its limits, counts and rules for collecting can be read but not set here; only
 * GenerateFunc has a setter, the rest is configured through InitByConfig.
 */
using System.Diagnostics.CodeAnalysis;

namespace Cobaltfin;

public interface ICycledPool<T> where T : ICycledObject
{
    CycledObjectType ObjectType { get; }
    int PoolId { get; }
    Queue<T> CachedQueue { get; }
    LinkedList<T> UsedList { get; }
    int? InitCount { get; }
    int? LimitGenerateCount { get; }
    int? LimitGiveBackCount { get; }
    float? AutoCollectTime { get; }
    int CachedCount { get; }
    int UsedCount { get; }
    int TotalCount { get; }
    Func<object>? GenerateFunc { get; set; }
    PoolGenerateLimitType GenerateLimitType { get; }
    PoolGiveBackLimitType GiveBackLimitType { get; }
    PoolCollectType CollectType { get; }
    bool IfIgnoreTimeScale { get; }
    ICycledPool<T> InitByConfig(CycledPoolConfig poolConfig);
    T? ObtainObject();
    bool TryObtainObject([MaybeNullWhen(false)] out T poolObject);
    bool GiveBackObject(T poolObject);
    void CollectAll();
    void OnPoolUpdate();
}
