namespace Cobaltfin;

public enum CycledObjectType { eObject, eMono, eGameObject }

/// <summary>What happens when as many exist as may.</summary>
public enum PoolGenerateLimitType { eNoLimit, eLimitReject, eLimitCycle }

public enum PoolGiveBackLimitType { eNoLimit, eLimitRemove }
public enum PoolCollectType { eClearAll, eClearToInit, eRetain }

public sealed class CycledPoolConfig
{
    public CycledObjectType ObjectType;
    public int PoolId;
    public Func<object>? GenerateFunc;

    /// <summary>Made at once.</summary>
    public int? InitCount;
    public PoolGenerateLimitType GenerateLimitType;
    public int? LimitGenerateCount;
    public PoolGiveBackLimitType GiveBackLimitType;

    /// <summary>While more exist, those that come back are destroyed.</summary>
    public int? LimitGiveBackCount;
    public PoolCollectType CollectType;

    /// <summary>Seconds until one in use is taken back.</summary>
    public float? AutoCollectTime;
    public bool IfIgnoreTimeScale;
    public object[] Params = [];
}
