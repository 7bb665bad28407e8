using System.Diagnostics.CodeAnalysis;

namespace Brimwold;

/// <summary>Finds again what somebody else still holds; it keeps nothing alive.</summary>
public sealed class QuarnCachePool<T> where T : class
{
    internal readonly Dictionary<string, WeakReference<T>> _entries = [];

    public T? Get(string name) => _entries.TryGetValue(name, out var entry) && entry.TryGetTarget(out var value) ? value : null;

    /// <summary>False without a name or a value.</summary>
    public bool Update(string name, [NotNullWhen(true)] T? val)
    {
        if (string.IsNullOrEmpty(name) || val == null) return false;
        _entries[name] = new(val);
        return true;
    }
}
