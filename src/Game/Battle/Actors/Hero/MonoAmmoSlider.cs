namespace Brimwold;

/// <summary>One round for each shot left, as far as there are pictures.</summary>
public sealed class MonoAmmoSlider : Component
{
    public Node[] Ammos = [];

    public void UpdateAmmoWithPlayerWeaponData(WeaponClipState clip) => SetBulletCount(clip.ShotsLeft);

    public void SetBulletCount(int count)
    {
        for (int i = 0; i < Ammos.Length; i++) Ammos[i].Active = i < count;
    }
}
