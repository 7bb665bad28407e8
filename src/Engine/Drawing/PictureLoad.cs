namespace Brimwold.Engine;

/// <summary>One group on its way to the graphics card.</summary>
sealed class PictureLoad(PictureGroup group, float scale)
{
    int _drawn;
    volatile List<PicturePage>? _pages;

    public PictureGroup Group { get; } = group;
    public float Scale { get; } = scale;

    /// <summary>As they were when it was asked for: the group may change meanwhile.</summary>
    public Sprite[] Sprites { get; } = [.. group.Sprites];

    /// <summary>Null until all is drawn.</summary>
    public List<PicturePage>? Pages { get => _pages; set => _pages = value; }
    public bool IsDone { get; set; }
    public float Progress => IsDone ? 1 : .9f * _drawn / Math.Max(Sprites.Length, 1);

    public void CountDrawn() => Interlocked.Increment(ref _drawn);
}
