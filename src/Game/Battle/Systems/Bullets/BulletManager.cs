using System.Numerics;

namespace Brimwold;

/// <summary>Shows the bullets, and remembers whom each has hit.</summary>
public sealed partial class BulletManager : MonoGlobalSingleton<BulletManager>
{
    /// <returns>−1 when there is no room or nothing to see.</returns>
    public int GetBullet(int resourceId, Vector3 position, float scale, float angle) => -1;
    public void Recycle(int index) { }

    /// <summary>Whether it may hurt him now. If so he is safe from it for a while.</summary>
    public bool ContainHitEntity(int bulletKey, int entityKey, float hitDuringTime) => true;
    public void RemoveData(int bulletKey) { }

    /// <summary>What a bullet leaves when it ends.</summary>
    public void FireBulletCreateBullet(int destroyBulletId, in WeaponStats destroyWeaponStats, Vector3 pos, bool isPlayerFire) { }

    /// <returns>−1 when there is no room.</returns>
    public int GetTrail(int trailId, Vector3 pos, float scale) => -1;
    public void UpdateTrailPos(int key, Vector3 pos) { }
    public void RecycleTrail(int key) { }

    public void Clear() { }
}
