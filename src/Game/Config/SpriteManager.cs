namespace Brimwold;

/// <summary>Knows in which atlas the pictures of the interface lie.</summary>
public static partial class SpriteManager
{
    /// <summary>Null when there is none.</summary>
    public static Sprite? GetUICommon(string name) => ResourceManager.Load<Sprite>("Atlas/uicommon/" + name);
}
