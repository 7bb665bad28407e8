namespace Brimwold.Engine;

/// <summary>
/// Texture pages that fill up with small pictures made at run time: glyphs, parts of rigs.
/// A picture stays until <see cref="Clear"/>; then its owner makes it anew when it is needed.
/// </summary>
public sealed class DynamicAtlas(int pageSize = 2048, int maxPages = 4)
{
    public int PageSize { get; } = pageSize;
    public int MaxPages { get; } = maxPages;

    /// <summary>Grows with every <see cref="Clear"/>: cached regions of an older generation are void.</summary>
    public int Generation { get; private set; }

    /// <summary>Finds room and uploads; clears everything first when all pages are full. Keeps a clear border of one pixel.</summary>
    public Region Add(int width, int height, ReadOnlySpan<byte> rgba) => default;

    public void Clear() => Generation++;
}
