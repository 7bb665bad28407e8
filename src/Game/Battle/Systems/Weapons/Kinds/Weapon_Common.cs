using System.Numerics;

namespace Brimwold;

/// <summary>The plain gun: what is special about it stands in its rows.</summary>
public class Weapon_Common : WeaponBase
{
    const int Scattergun = 1;

    /// <summary>0 when its bullets stay though it is taken away.</summary>
    protected virtual int BindingId => 0;

    protected override void Fire(int trajectory)
    {
        var hero = BattleManager.PlayerState!;
        var volley = new Volley(IsCustomizedWeapon(Scattergun) ? hero.FirePoint3 : hero.Position, trajectory);
        for (int i = 0; i < trajectory; i++)
        {
            var param = Creator.GetLauncherParam(volley, i);
            // Some appear at their aim.
            Vector3 place = param is BulletParam_Const aim ? aim.Position : volley.Place;
            EntityFactory.CreateBullet(BulletId, WeaponStatsGroup, place, true, param, BindingId, copyStats: true);
        }
    }
}
