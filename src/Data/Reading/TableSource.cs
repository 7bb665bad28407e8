namespace Brimwold;

/// <summary>Where the tables of one reader come from. It stays the same from the first table to the last, or he would read a mixture.</summary>
/// <param name="downloads">Newer tables for this version of the game take the place of the packaged ones; null when there are none.</param>
public sealed class TableSource(string? downloads)
{
    public static TableSource Packaged { get; } = new(null);

    public string? Downloads { get; } = downloads;

    /// <summary>A downloaded table was damaged, or made for others than the packaged ones.</summary>
    internal bool HasRefused { get; set; }
}
