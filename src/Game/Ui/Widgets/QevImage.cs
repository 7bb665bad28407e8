namespace Brimwold;

/// <summary>An image that code gives its picture by atlas and name. Templates get it wherever they ask for an image.</summary>
public class QevImage : Image
{
    public string mAtlasname = "", mSpritename = "";

    /// <summary>Asked again for the same picture, it does nothing. A missing one leaves it empty.</summary>
    public void SetImage(string atlasname, string spritename)
    {
        if (atlasname == mAtlasname && spritename == mSpritename) return;
        (mAtlasname, mSpritename) = (atlasname, spritename);
        Sprite = ResourceManager.GetSprite(atlasname, spritename);
        Plain = false;
    }
}
