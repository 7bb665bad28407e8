namespace Qev.Util;

/// <summary>An entry of <see cref="WeightRandomCount"/> that knows how often in a row it was drawn.</summary>
public sealed class WeightRandomCountData(int id) : WeightRandomDataBase(id)
{
    int _randomcount, _lastrandomindex;

    /// <param name="randomindex">How many draws there were; the entry had the last one if it is the one that it remembers.</param>
    public bool GetCanRandom(int randomindex, int maxcount)
    {
        if (randomindex == _lastrandomindex) return _randomcount < maxcount;
        _randomcount = 0;
        return true;
    }

    public void RandomSelf(int randomindex)
    {
        _randomcount++;
        _lastrandomindex = randomindex;
    }
}
