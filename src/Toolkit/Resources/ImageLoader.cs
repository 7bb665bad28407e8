namespace Brimwold;

/// <summary>Shows a picture from the web.</summary>
public sealed class ImageLoader : UrlLoader
{
    /// <summary>Without one, that of the same node.</summary>
    public QevImage? Image;

    public Action? onFinish, onFail;

    protected override void Wake() => Image ??= Get<QevImage>();

    protected override void OnLoadFinish(Sprite picture)
    {
        if (Image.Alive()) Image.Sprite = picture;
        onFinish?.Invoke();
    }

    protected override void OnLoadFailed() => onFail?.Invoke();
}
