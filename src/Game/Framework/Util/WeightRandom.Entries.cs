/*
 * Sums the weights as entries come, then draws a number below the sum for Weights.Find to place.
 */
namespace Qev.Util;

/// <summary>Draws entries by their weight, with the game's shared chance.</summary>
public sealed class WeightRandom<T> where T : WeightRandomDataBase
{
    readonly List<T> _list = [];
    int _allweight;

    public void Add(T t, int weight)
    {
        t.weight = weight;
        _list.Add(t);
        _allweight += weight;
    }

    public int GetAllWeight() => _allweight;

    /// <summary>
    /// With weights 2 and 3, draws 0 and 1 give the first entry, 2 to 4 the second.
    /// </summary>
    internal T? Draw() => Weights.Find(_list, static entry => entry.weight, Rand.Int(0, _allweight)) is >= 0 and var i ? _list[i] : null;

    public override string ToString() => string.Concat(_list.Select(entry => $"{entry.id}:{entry.weight} "));
}
