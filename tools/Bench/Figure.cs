namespace Brimwold.Bench;

/// <summary>Something measured, and the most that it may be.</summary>
public sealed record Figure(string Name, double Value, double Limit)
{
    public bool IsOver => !(Value <= Limit);
    public override string ToString() => $"{Name} {Value:0.###} limit {Limit:0.###}";
}
