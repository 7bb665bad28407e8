namespace Qev.Util;

/// <summary>Draws entries by their weight, with the game's shared chance.</summary>
public sealed class WeightRandom<T> where T : WeightRandomDataBase
{
    readonly List<T> list = [];
    int allweight;

    public bool IfEmpty => allweight == 0;

    public void Add(T t, int weight)
    {
        t.weight = weight;
        list.Add(t);
        allweight += weight;
    }

    public int GetAllWeight() => allweight;

    /// <exception cref="InvalidOperationException">No entry has any weight.</exception>
    public T GetRandom() => Draw() ?? throw new InvalidOperationException($"WeightRandom<{GetType().Name}>.GetRandom Weight Random Error!!!");

    internal T? Draw()
    {
        int ran = MathQev.Random(0, allweight);
        return list.Find(entry => (ran -= entry.weight) < 0);
    }

    public override string ToString() => string.Concat(list.Select(entry => $"{entry.id}:{entry.weight} "));
}
