namespace Brimwold.Engine;

/// <summary>Children side by side.</summary>
public class Row : Line
{
    private protected override int Along => 0;
}
