namespace Brimwold;

public static class ImageLoader_Extend
{
    /// <summary>Stands for players whose portrait cannot be had.</summary>
    public static Sprite? DefaultIcon => SpriteManager.GetPortraitUI(1, $"{Const.Portrait.PortraitDefaultId}");

    /// <summary>Loads the portrait of a player.</summary>
    public static void LoadIcon(this ImageLoader loader, string iconUrl, string saveName)
    {
        loader.SetLoadType(ImageLoadType.ePlayerIcon);
        (loader.urlPath, loader.fileName) = (iconUrl, $"player_icon_{saveName}.jpg");
        loader.onFail = () => loader.Image?.Sprite = DefaultIcon;
        loader.Load();
    }
}
