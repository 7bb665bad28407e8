namespace Brimwold.Engine;

/// <summary>Children one below the other.</summary>
public class Column : Line
{
    private protected override int Along => 1;
}
