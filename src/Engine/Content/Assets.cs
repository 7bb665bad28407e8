namespace Brimwold.Engine;

/// <summary>Everything packaged, by resource path without extension. What is missing is null, never an exception.</summary>
public static class Assets
{
    public static IFileSource? Files { get; private set; }

    internal static void Open(IFileSource? files) => Files = files;
    internal static void Close() => Files = null;
}
