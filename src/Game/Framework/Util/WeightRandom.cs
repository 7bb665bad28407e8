namespace Qev.Util;

/// <summary>Draws numbers by their weight.</summary>
public sealed class WeightRandom
{
    internal const string Error = "WeightRandom.GetRandom Weight Random Error!!!";

    readonly WeightRandom<WeightRandomDataBase> list = new();

    public void Add(int id, int weight) => list.Add(new(id), weight);

    /// <exception cref="InvalidOperationException">No number has any weight.</exception>
    public int GetRandom() => list.Draw()?.id ?? throw new InvalidOperationException(Error);

    public override string ToString() => list.ToString();
}
