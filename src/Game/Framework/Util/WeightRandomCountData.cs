namespace Qev.Util;

/// <summary>An entry of <see cref="WeightRandomCount"/> that knows how often in a row it was drawn.</summary>
public sealed class WeightRandomCountData(int id) : WeightRandomDataBase(id)
{
    int randomcount, lastrandomindex;

    /// <param name="randomindex">How many draws there were; the entry had the last one if it is the one that it remembers.</param>
    public bool GetCanRandom(int randomindex, int maxcount)
    {
        if (randomindex == lastrandomindex) return randomcount < maxcount;
        randomcount = 0;
        return true;
    }

    public void RandomSelf(int randomindex)
    {
        randomcount++;
        lastrandomindex = randomindex;
    }
}
