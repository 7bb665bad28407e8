namespace Brimwold.Engine;

/// <summary>One group on its way to the graphics card.</summary>
sealed class PictureLoad(PictureGroup group, float scale)
{
    volatile List<PicturePage>? _pages;

    public PictureGroup Group { get; } = group;
    public float Scale { get; } = scale;

    /// <summary>As they were when it was asked for: the group may change meanwhile.</summary>
    public Sprite[] Sprites { get; } = [.. group.Sprites];

    /// <summary>Null until all is drawn.</summary>
    public List<PicturePage>? Pages { get => _pages; set => _pages = value; }
    public bool IsDone { get; set; }
}
