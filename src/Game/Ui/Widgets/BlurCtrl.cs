namespace Brimwold;

/// <summary>What lies behind a window. Where the game shall not blur it, it only gets darker.</summary>
public sealed class BlurCtrl : Component
{
    static readonly Color m_normalColor = Color.Black.WithAlpha(180 / 255f);

    /// <summary>The one on its own node unless another is named.</summary>
    public Image? Image_Blur;

    protected override void Start()
    {
        if (!QevGameSetting.UseBlur && (Image_Blur ?? Get<Image>()) is { } image) (image.Sprite, image.Color) = (null, m_normalColor);
        Destroy();
    }
}
