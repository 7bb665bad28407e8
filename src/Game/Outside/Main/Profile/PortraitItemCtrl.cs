/*
 * Fills one cell with the picture for a kind and an id, and hands clicks to the action it is
 * given; the page that owns the cell marks it later through SelectedChanged.
 */
namespace Brimwold;

/// <summary>A portrait or a frame to choose.</summary>
public sealed class PortraitItemCtrl : Component
{
    const float PortraitSize = 110, PortraitFrameSize = 130;

    public Image PortraitIcon = null!, SelectedImage = null!;
    public ButtonCtrl PortraitItemButton = null!;
    public Node EffectRoot = null!;

    [NotKept] public int Id { get; private set; }

    public void Init(PortraitType kind, int id, Action onSelect)
    {
        Id = id;
        PortraitIcon.Sprite = SpriteManager.GetPortraitUI((int)kind, $"{id}");
        PortraitIcon.Node.Box!.Size = new(kind == PortraitType.ePortrait ? PortraitSize : PortraitFrameSize);
        PortraitItemButton.onClick = onSelect;
        // Only some ids carry an effect; if the pull yields null, the cell goes without it.
        if (ItemIdUtils.IsEffectPortrait(id)) QevGame.GameResource.Pull(Const.Effect.UIPortraitFrameTopOneEffect)?.SetParent(EffectRoot);
    }

    public void SelectedChanged(bool selected) => SelectedImage.Node.Active = selected;
}
