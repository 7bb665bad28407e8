/*
 * Adds a leap to the inherited dash, and AfterChase draws between the two with equal weight. The
 * leap asks BesideHero for its target as it starts, and Attack for the next state as it lands.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>Cuckoo Major: dashes past the hero or leaps to his side, and fires three quick fans or one big shot.</summary>
public sealed class MonoEntityController30035 : SideFiringMonster
{
    const int STATE_JUMP = 8, FanShots = 7, LeapCurve = 3;
    const float SideAngle = 75, FanSpread = 20, LeapTime = 1.5f, LeapHeight = 5, LeapDistance = 8;

    readonly WeightRandomCount _moves = new(2);

    protected override int AfterChase() => _moves.GetRandom();

    protected override void OnInit()
    {
        ShootFrom("beak");
        Attacks.Add(STATE_SPIRIT_ATTACK_START, 15);
        Attacks.Add(STATE_SPIRIT_ATTACKBIG_START, 10);
        _moves.Add(STATE_SPIRIT_AIM, 10);
        _moves.Add(STATE_JUMP, 10);
        CreateDash(SideAngle);
        CreateLeapState(STATE_JUMP, new(LeapCurve, LeapTime, Height: LeapHeight), BesideHero, Attack);
        CreateFans(STATE_SPIRIT_ATTACK_START, FanShots, FanSpread, GetWeaponData("WeaponId2"));
        CreateBigShot(GetWeaponData("WeaponId3"), GetWeaponData("WeaponId4"));
    }

    static Vector3 BesideHero()
    {
        var away = Vector3.UnitX * (Rand.Chance(.5f) ? LeapDistance : -LeapDistance);
        // Falls back to the opposite side when the drawn one lies outside: with the hero at X = 3
        // and a wall at X = 10, 3 + 8 = 11 is out, so it leaps to -5.
        return BattleManager.PlayerState!.IsInArena(HeroPlace + away) ? HeroPlace + away : HeroPlace - away;
    }
}
