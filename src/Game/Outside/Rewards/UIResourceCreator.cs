namespace Brimwold;

/// <summary>Makes the parts of the interface that the code itself puts on the screen.</summary>
public static class UIResourceCreator
{
    /// <summary>A canvas of its own for a window, or for what lies over all windows.</summary>
    public static Canvas CreateUINode(string name = "UINode")
    {
        var node = new Node(name);
        node.Add<Box>();
        return node.Add<Canvas>();
    }

    /// <summary>The dark sheet behind a window that pops up.</summary>
    public static Node? CreatePopMask(Node parent) => CreateFromTemplate("UI/Common/pop_mask", parent);

    /// <summary>A new copy each time; null, and a line in the log, when there is no such template.</summary>
    public static Node? CreateFromTemplate(string path, Node? parent = null)
    {
        if (ResourceManager.Load<Template>(path) is { } template) return template.Create(parent);
        GLog.LogError("UIResourceCreator.CreateFromTemplate {0} is not found.", path);
        return null;
    }
}
