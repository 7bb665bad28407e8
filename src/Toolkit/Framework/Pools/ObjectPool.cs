namespace Qev;

/// <summary>The same for what needs nothing to be made.</summary>
public sealed class ObjectPool<T>(Action<T>? actionOnGet = null, Action<T>? actionOnRelease = null)
    : EngineObjectPool<T>(static () => new T(), actionOnGet, actionOnRelease) where T : class, new();
