namespace Brimwold;

public enum ImageLoadType { ePlayerIcon }

/// <summary>Shows a picture from the web.</summary>
public sealed class ImageLoader : UrlLoader
{
    /// <summary>Without one, that of the same node.</summary>
    public QevImage? Image;

    public Action? onFinish, onFail;

    /// <summary>Each kind has a folder for its copies.</summary>
    public void SetLoadType(ImageLoadType type)
    {
        if (type == ImageLoadType.ePlayerIcon) saveBasePath = "data/icon";
    }

    protected override void Wake() => Image ??= Get<QevImage>();

    protected override void OnLoadFinish(Sprite picture)
    {
        if (Image.Alive()) Image.Sprite = picture;
        onFinish?.Invoke();
    }

    protected override void OnLoadFailed() => onFail?.Invoke();
}
