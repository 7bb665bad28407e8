namespace Brimwold;

/// <summary>What the steps of one undertaking tell each other.</summary>
public sealed class ActionProcessBlackBoard
{
    readonly Dictionary<string, object?> _map = [];

    public void SetValue(string key, object? value) => _map[key] = value;
    public object? GetValue(string key) => _map.GetValueOrDefault(key);

    /// <summary>Something of another kind counts as nothing.</summary>
    public T? Get<T>(string key) where T : class => GetValue(key) as T;

    public void Clear() => _map.Clear();
}
