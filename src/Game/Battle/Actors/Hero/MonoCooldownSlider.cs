/*
 * Sets the bar to the part of ReloadTime that ReloadElapsed leaves over: .5 of 2 gives .75.
 */
namespace Brimwold;

/// <summary>Fills while a weapon reloads.</summary>
public sealed class MonoCooldownSlider : Component
{
    public Image HpSlider = null!;

    public void UpdateCooldownWithPlayerWeaponData(WeaponClipState clip) =>
        HpSlider.Amount = clip.ReloadTime > 0 ? (clip.ReloadTime - clip.ReloadElapsed) / clip.ReloadTime : 0;
}
