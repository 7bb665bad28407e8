namespace Qev.Util;

/// <summary>An entry of <see cref="WeightRandom"/>.</summary>
public class WeightRandomDataBase(int id)
{
    public int id = id;
    public int weight;
}
