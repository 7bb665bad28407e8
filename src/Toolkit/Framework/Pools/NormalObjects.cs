namespace Brimwold;

/// <summary>Plain objects that are used again, by their class.</summary>
public sealed class NormalObjects : CInstance<NormalObjects>
{
    internal readonly Dictionary<Type, NormalObjectPool<object>> _normalPoolDic = [];
}
