namespace Qev.Util;

/// <summary>Draws numbers by their weight, but none more often in a row than allowed.</summary>
public sealed class WeightRandomCount(int maxcontinuecount)
{
    readonly WeightRandom<WeightRandomCountData> _list = new();
    int _randomindex;

    /// <summary>With the numbers from 0 up to, but not including, the maximum, all of the same weight.</summary>
    public WeightRandomCount(int maxcontinuecount, int maxcount) : this(maxcontinuecount)
    {
        for (int id = 0; id < maxcount; id++) Add(id, 1);
    }

    public void Add(int id, int weight) => _list.Add(new(id), weight);

    /// <exception cref="InvalidOperationException">No number has any weight.</exception>
    public int GetRandom()
    {
        WeightRandomCountData drawn;
        do drawn = _list.Draw() ?? throw new InvalidOperationException(WeightRandom.Error);
        while (!drawn.GetCanRandom(_randomindex, maxcontinuecount) && HasOthers(drawn));
        drawn.RandomSelf(++_randomindex);
        return drawn.id;
    }

    bool HasOthers(WeightRandomCountData drawn) => drawn.weight < _list.GetAllWeight();
}
