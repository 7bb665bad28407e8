namespace Brimwold;

/// <summary>Tells the window manager where the templates of an edition lie.</summary>
public interface IUIChannelHelper
{
    /// <summary>Null when there is none of that number.</summary>
    string? GetResourcePath(int resourceId);
}

/// <summary>The China edition has some windows of its own.</summary>
public sealed class UI_CN : IUIChannelHelper
{
    public string? GetResourcePath(int resourceId) => ResourceManager.GetResourcePath(resourceId);
}

public static class UIChannelHelperFactory
{
    public static IUIChannelHelper Create() => new UI_CN();
}
