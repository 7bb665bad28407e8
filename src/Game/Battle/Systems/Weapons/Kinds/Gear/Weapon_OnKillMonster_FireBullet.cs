using System.Numerics;

namespace Brimwold;

/// <summary>Goes off where a monster has fallen.</summary>
public sealed class Weapon_OnKillMonster_FireBullet : Gear
{
    protected override void OnEnemyDead(Vector3 place) => FireBullet(place, Param("Cd"));
}
