namespace Brimwold.Engine;

/// <summary>Children side by side.</summary>
public class Row : Line
{
    /// <summary>They are read one after the other, like a name and its value: in Arabic the first stands at the right, and texts that begin at the left begin there.</summary>
    public bool Reads { get; set { field = value; Changed(); } }

    private protected override int Along => 0;
    private protected override bool FromEnd => Reads && Texts.Language == Arabic.Language;
}
