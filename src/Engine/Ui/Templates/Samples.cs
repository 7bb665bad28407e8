namespace Brimwold.Engine;

/// <summary>What a template shows in place of the values that the code will set.</summary>
public enum Samples
{
    /// <summary>Nothing: the game itself fills the template.</summary>
    None,

    /// <summary>Its examples, for previews.</summary>
    Full,

    /// <summary>A preview with empty lists.</summary>
    Empty,
}
