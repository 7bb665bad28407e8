using System.Numerics;

namespace Brimwold;

// Bullets.
public static partial class EntityFactory
{
    /// <param name="param">How it flies; null for one that stays where it is.</param>
    /// <param name="destroyWithWeaponId">It goes with the weapon of that number; 0 for none.</param>
    public static void CreateBullet(int bulletId, in WeaponStats weapon, Vector3 position, bool byPlayer, IBulletTypeParam? param, int destroyWithWeaponId) { }

    /// <summary>With numbers that the shooter has at hand.</summary>
    /// <param name="copyStats">Else the bullet's own numbers are added to them.</param>
    public static void CreateBullet(
        int bulletId, AttributeSet stats, Vector3 position, bool byPlayer, IBulletTypeParam? param, int destroyWithWeaponId, bool copyStats) { }
}
