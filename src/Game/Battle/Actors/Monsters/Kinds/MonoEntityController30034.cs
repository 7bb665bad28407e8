namespace Brimwold;

/// <summary>Steam Porter: fires three quick fans, all slow or all fast, or one big shot.</summary>
public sealed class MonoEntityController30034 : SideFiringMonster
{
    const int FanShots = 11;
    const float SideAngle = 75, FanSpread = 15;

    protected override void OnInit()
    {
        ShootFrom("trunk");
        Attacks.Add(STATE_SPIRIT_ATTACK_START, 15);
        Attacks.Add(STATE_SPIRIT_ATTACKBIG_START, 10);
        CreateDash(SideAngle);
        CreateFans(STATE_SPIRIT_ATTACK_START, FanShots, FanSpread, GetWeaponData("WeaponId1"), GetWeaponData("WeaponId2"));
        CreateBigShot(GetWeaponData("WeaponId3"));
    }
}
