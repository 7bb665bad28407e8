/*
 * Shows the player's portrait and its frame on a button that opens the personal settings, and is
 * shown at all times. Both pictures are read from PlayerPrefsManager on each refresh, so a new
 * choice appears only after the next one.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>The player's pass.</summary>
public sealed class MainUIPersonalSettingCtrl : MainUIButtonBase
{
    public Box Rect = null!;
    public ButtonCtrl PersonalSettingButton = null!;
    public Image PortraitImage = null!, PortraitFrameImage = null!;
    public RedNodeCtrl RedCtrl = null!;

    public override void Init() => Bind(PersonalSettingButton, RedCtrl, WindowID.PersonalSettingsPanel);
    public override bool IsShow() => true;

    /// <summary>Before all others.</summary>
    public override int GetPriority() => 0;
    public override Box? GetTransform() => Rect;

    public override void OnRefresh(bool shown)
    {
        // The saved id, written as text, names the sprite.
        PortraitImage.Sprite = SpriteManager.GetPortraitUI((int)PortraitType.ePortrait, $"{PlayerPrefsManager.Portrait}");
        PortraitFrameImage.Sprite = SpriteManager.GetPortraitUI((int)PortraitType.ePortraitFrame, $"{PlayerPrefsManager.PortraitFrame}");
    }
}
