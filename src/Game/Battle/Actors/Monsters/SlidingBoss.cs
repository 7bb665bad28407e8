using System.Numerics;

namespace Brimwold;

/// <summary>Slides to and fro along the upper edge of the arena without ever turning, and pours its shots down. Three puddles lie below it as long as it lives.</summary>
public abstract class SlidingBoss : MonoEntityControllerSpineBase
{
    protected const int STATE_WAIT = 1, STATE_ATTACK_FAST = 2, STATE_ATTACK_MORE = 3, STATE_ATTACK_RANDOM_FAST = 5;

    /// <summary>In units: from the edge, and from puddle to puddle.</summary>
    const float EdgeDistance = 5, PuddleDistance = 2;
    const int Puddles = 3;

    /// <summary>A fan: shots, degrees between them, and seconds between two of them.</summary>
    const int Fans = 3, FanShots = 7;
    const float FanSpread = 15, FanPause = .5f;

    readonly WeightRandomCount _attacks = new(2);
    float _speed, _reach, _middle;
    bool _right;

    /// <summary>Down, or else where a hero has slipped to: nobody is safe above it or beside it.</summary>
    protected Vector3 Down
    {
        get
        {
            var way = HeroPlace - Place;
            return Math.Abs(way.X) > 2 * Math.Abs(way.Z) ? Vector3.UnitX * MathF.Sign(way.X) : way.Z > 0 ? Vector3.UnitZ : -Vector3.UnitZ;
        }
    }

    protected override int GetDefaultStateID() => STATE_WAIT;

    protected override void OnInit()
    {
        var hero = BattleManager.PlayerState!;
        var size = EntityConfig.BlockRange1;
        (_speed, _reach) = (EntityConfig.MoveSpeed * EntityConfig.ControllerParam.GetFloat("MoveSpeedRatio"), size[0] - EdgeDistance);
        _middle = hero.ArenaActive ? hero.ArenaCenter.X : Place.X;
        _right = Rand.Chance(.5f);
        // From where it came: several of them don't stand in one another.
        Node.Position += Vector3.UnitZ * (size[^1] - EdgeDistance);
        ShootFrom("mouth");
        PlayAnimation("Move", true);

        var puddle = GetWeaponData("WeaponId1");
        for (int i = 0; i < Puddles; i++) puddle.Shoot(Place with { X = _middle } - Vector3.UnitZ * (EdgeDistance + PuddleDistance * i), null);

        float waitTime = 0;
        CreateState(STATE_WAIT, () =>
        {
            waitTime = Rand.Float(1, 2);
            // It is moved by hand, and nobody pushes it.
            GoData.NavAgent.Enabled = false;
        }, _ =>
        {
            if (StateTime >= waitTime) ChangeState(_attacks.GetRandom());
        });
        var fan = GetWeaponData("WeaponId3");
        AddAttack(STATE_ATTACK_MORE, Fans, FanPause, () => fan.ShootFan(GetBulletCreatePosition(), Down, FanShots, FanSpread));
    }

    protected void AddAttack(int state, int count, float pause, Action shoot)
    {
        _attacks.Add(state, 10);
        CreateBurstState(state, STATE_WAIT, count, pause, shoot);
    }

    protected override void OnUpdate(float deltaTime)
    {
        if (!IsAwake) return;
        Node.Position += Vector3.UnitX * ((_right ? _speed : -_speed) * deltaTime);
        if (Math.Abs(Place.X - _middle) > _reach) _right = Place.X < _middle;
    }
}
