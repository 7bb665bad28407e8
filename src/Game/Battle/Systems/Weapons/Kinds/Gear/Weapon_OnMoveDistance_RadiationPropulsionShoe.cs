/*
 * Adds up the hero's steps from update to update and fires where he stands when the sum is large
 * enough. The speed-up hangs on BulletEvent instead, and starts when that reports the radiation
 * id.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>Goes off under his feet when he has gone far enough, and may speed him up.</summary>
public sealed class Weapon_OnMoveDistance_RadiationPropulsionShoe : Gear
{
    Vector3 _currentPos;
    float _counter, _distanceSquare;

    protected override void OnInit()
    {
        base.OnInit();
        float distance = Param("Distance");
        (_currentPos, _distanceSquare) = (Hero.Position, distance * distance);
        EntityFactory.BulletEvent += OnBulletEvent;
    }

    protected override void OnDeInit()
    {
        EntityFactory.BulletEvent -= OnBulletEvent;
        base.OnDeInit();
    }

    protected override void OnUpdate(float deltaTime)
    {
        // Runs down the buff, which would otherwise not end by time.
        base.OnUpdate(deltaTime);
        // Sums the path, so walking to and fro counts as well.
        _counter += Vector3.Distance(_currentPos, Hero.Position);
        _currentPos = Hero.Position;
        if (_counter < _distanceSquare) return;
        // What is left over counts for the next shot.
        _counter -= _distanceSquare;
        FireBullet(Hero.Position);
    }

    void OnBulletEvent(int id)
    {
        if (id == Constant.BulletSuitId_Radiation) Buff.Start(UpgradeParam("Duration"), new AttributeValue(Stat.EntityMoveSpeed, UpgradeParam("MoveSpeed")));
    }
}
