using System.Numerics;

namespace Brimwold;

/// <summary>Goes off where a monster has fallen.</summary>
public sealed class Weapon_OnKillMonster_FireBullet : Gear
{
    protected override void OnMonsterDead(Vector3 place) => FireBullet(place, Param("Cd"));
}
