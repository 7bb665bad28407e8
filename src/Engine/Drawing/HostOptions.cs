namespace Brimwold.Engine;

/// <summary>What the window of the game looks like.</summary>
public sealed record HostOptions
{
    public required string Title { get; init; }

    /// <summary>A vector picture in the content.</summary>
    public string? Icon { get; init; }

    /// <summary>In pixels; null takes what suits the monitor.</summary>
    public (int Width, int Height)? Size { get; init; }
}
