namespace Brimwold;

/// <summary>Draws values by their weight, with or without putting them back. With nothing to draw it gives the default value.</summary>
/// <param name="seed">0 lets the clock decide.</param>
public sealed class RandomWeight<T>(long seed)
{
    readonly XRandom _random = seed == 0 ? new() : new(seed);
    readonly List<(int Weight, T Value)> _all = [];
    int _totalWeight;

    public int Count => _all.Count;

    public void Add(int weight, T value)
    {
        _all.Add((weight, value));
        _totalWeight += weight;
    }

    /// <summary>The value with its weight; it stays.</summary>
    public (int Weight, T? Value) GetRandom() => Draw() is >= 0 and var i ? _all[i] : default;

    public T? Peek() => GetRandom().Value;
    public T?[] Peek(int count) => Repeat(count, Peek);

    /// <summary>Takes the value out.</summary>
    public T? Dequeue() => RemoveAt(Draw());
    public T?[] Dequeue(int count) => Repeat(count, Dequeue);

    public void Remove(T value) => RemoveAt(_all.FindIndex(entry => EqualityComparer<T>.Default.Equals(entry.Value, value)));

    public void Clear()
    {
        _all.Clear();
        _totalWeight = 0;
    }

    /// <summary>-1 for nothing.</summary>
    int Draw() => Weights.Find(_all, static entry => entry.Weight, _random.nextInt(0, _totalWeight));

    T? RemoveAt(int index)
    {
        if (index < 0) return default;
        var (weight, value) = _all[index];
        _all.RemoveAt(index);
        _totalWeight -= weight;
        return value;
    }

    static T?[] Repeat(int count, Func<T?> draw)
    {
        var values = new T?[count];
        for (int i = 0; i < count; i++) values[i] = draw();
        return values;
    }
}
