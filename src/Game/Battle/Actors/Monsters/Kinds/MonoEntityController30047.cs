/*
 * Lets each blast lead to a rest through AfterBlast; the rest plays the bang for 1.2 s and then
 * goes back to moving.
 */
namespace Brimwold;

/// <summary>Butter Churn: bangs the ground behind itself.</summary>
public sealed class MonoEntityController30047 : BlastingBoss
{
    const float BangTime = 1.2f;

    protected override int AfterBlast => STATE_REST;

    protected override void OnInit()
    {
        base.OnInit();
        SetBulletOffsetRight(new(-2.2f, 0, -1));
        AddWideBlast("WeaponId1");
        AddBlast("WeaponId2");
        CreatePause(STATE_REST, BangTime, STATE_MOVE, () => PlayAnimation("Skill01", false));
    }
}
