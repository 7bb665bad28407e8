namespace Qev.Util;

/// <summary>Draws numbers by their weight.</summary>
public sealed class WeightRandom
{
    internal const string Error = "WeightRandom.GetRandom Weight Random Error!!!";

    readonly WeightRandom<WeightRandomDataBase> _list = new();

    public void Add(int id, int weight) => _list.Add(new(id), weight);

    /// <exception cref="InvalidOperationException">No number has any weight.</exception>
    public int GetRandom() => _list.Draw()?.id ?? throw new InvalidOperationException(Error);

    public override string ToString() => _list.ToString();
}
