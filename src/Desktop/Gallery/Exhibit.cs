using Brimwold.Engine;

namespace Brimwold.Desktop;

/// <summary>Something that the gallery shows.</summary>
/// <param name="Path">Its file in the content, without extension.</param>
/// <param name="Show">Puts it on an empty screen; gives the box to which the picture is cut.</param>
/// <param name="Time">Seconds that it needs to come to rest, or to get to its best moment.</param>
sealed record Exhibit(string Path, Func<Box> Show, float Time)
{
    /// <summary>Those of one group share a sheet.</summary>
    public string Group => System.IO.Path.GetDirectoryName(Path)!.Replace('\\', '/');
}
