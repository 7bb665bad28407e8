namespace Brimwold;

/// <summary>The portrait of a player in its frame.</summary>
public sealed class PortraitUIItemCtrl : Component
{
    public Image HeadImage = null!, BorderImage = null!;

    public void SetPortraitIcon(string portraitId) => HeadImage.Sprite = SpriteManager.GetPortraitUI(portraitId);
    public void SetPortraitFrameIcon(int portraitFrameId) => BorderImage.Sprite = SpriteManager.GetPortraitUI(portraitFrameId);
}
