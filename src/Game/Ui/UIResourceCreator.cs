namespace Brimwold;

/// <summary>Makes the parts of the interface that the code itself puts on the screen. Whoever asks for one owns it.</summary>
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

    public static UIItemCtrl? CreateItemDefault(Node? parent = null) => GetUIComponent<UIItemCtrl>("UI/Common/Item/Item_Default", parent);
    public static RewardItemCtrl? CreateRewardItemBig(Node? parent = null) => GetUIComponent<RewardItemCtrl>("UI/Common/Item/RewardItemBig", parent);

    /// <summary>A cell for a piece of equipment.</summary>
    public static EquipOneCtrl? CreateEquipOne(Node? parent = null) => GetUIComponent<EquipOneCtrl>("UI/MainUI/EquipUI/EquipOne", parent);

    /// <summary>The mark on what the hero wears.</summary>
    public static EquipWearCtrl? CreateEquipWear(Node? parent = null) => GetUIComponent<EquipWearCtrl>("UI/MainUI/EquipUI/EquipWear", parent);

    /// <summary>The arrow on what can be improved.</summary>
    public static Node? CreateEquipUp(Node? parent = null) => CreateFromTemplate("UI/Common/Equip_Up", parent);

    /// <summary>A new copy each time; null, and a line in the log, when there is no such template.</summary>
    public static Node? CreateFromTemplate(string path, Node? parent = null)
    {
        if (Assets.Load<Template>(path) is { } template) return template.Create(parent);
        GLog.LogError("UIResourceCreator.CreateFromTemplate {0} is not found.", path);
        return null;
    }

    /// <summary>The same by one of its components.</summary>
    public static T? GetUIComponent<T>(string path, Node? parent = null) where T : class => CreateFromTemplate(path, parent)?.Get<T>();

    /// <summary>Null, silently, when the table of resources has no such row.</summary>
    public static T? GetUIComponentByResourceId<T>(int resourceId, Node? parent = null) where T : class =>
        CsvAssistant.GetResourcesCsv().GetRowByKey(resourceId) is { } row ? GetUIComponent<T>(row.Path, parent) : null;
}
