namespace Brimwold;

/// <summary>What <see cref="ReviseNameUIPanel"/> begins with. Whoever opens it judges the new name, and takes the price.</summary>
public sealed record ReviseNameParam(string CurrentName, Action<string>? OnSure, int Cost = 0)
{
    public bool HasCost => Cost > 0;
}
