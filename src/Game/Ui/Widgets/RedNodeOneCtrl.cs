/*
 * Turns a kind of red dot and a count into a picture and a text. RedNodeCtrl makes the badge once
 * something waits and calls Show again on each change of kind or number while that number is above
 * 0. Show looks the kind up in a fixed table and sets from it which of the two images is seen and
 * whether there is a text.
 */
namespace Brimwold.UI;

/// <summary>The badge of a red dot.</summary>
public sealed class RedNodeOneCtrl : Component
{
    // Kinds that are not here keep the look of the template.
    static readonly Dictionary<RedNodeType, Look> Looks = new()
    {
        [RedNodeType.eRedCount] = new("UICommon_RedNode", HasCount: true),
        [RedNodeType.eRedEmpty] = new("UICommon_RedNode"),
        [RedNodeType.eRedNew] = new("UICommon_RedNode", Word: "New"),
        [RedNodeType.eRedWear] = new("UICommon_RedNode_Wear", IsIcon: true),
        [RedNodeType.eRedUp] = new("UICommon_RedNode_Up", IsIcon: true),
        [RedNodeType.ePetCanUse] = new("UICommon_RedNode_PetUse", IsIcon: true),
        [RedNodeType.eGreenCount] = new("UICommon_GreenNode", HasCount: true),
        [RedNodeType.eGreenEmpty] = new("UICommon_GreenNode"),
        [RedNodeType.eGreenUp] = new("UICommon_GreenNode_Up", IsIcon: true),
        [RedNodeType.eWarning] = new("UICommon_RedNode_Combine", IsIcon: true),
        [RedNodeType.eGreenEquipUp] = new("UICommon_EquipLevelUp", IsIcon: true),
    };

    public QevText text_count = null!;
    public Image image = null!, image_icon = null!;

    public void Show(RedNodeType type, int count)
    {
        // eInvalid and ePetCanMerge have no entry: the badge then stays as it is, its text too.
        if (!Looks.TryGetValue(type, out var look)) return;
        (look.IsIcon ? image_icon : image).Sprite = SpriteManager.GetUICommon(look.Sprite);
        image_icon.Node.Active = look.IsIcon;
        image.Node.Active = !look.IsIcon;
        text_count.Node.Active = look.HasCount || look.Word != "";
        // With a count of 5, eRedCount reads 5 and eRedNew reads New; the icon kinds have neither,
        // so their text is hidden.
        text_count.Value = look.HasCount ? $"{count}" : look.Word;
    }

    /// <param name="IsIcon">The picture is a whole badge and takes the place of the plain one.</param>
    readonly record struct Look(string Sprite, bool IsIcon = false, bool HasCount = false, string Word = "");
}
