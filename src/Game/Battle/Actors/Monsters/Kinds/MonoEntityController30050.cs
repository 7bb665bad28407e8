/*
 * Follows the hero for two seconds, then draws a dash or a dig by the weights of its row, 60 to 40
 * unless given. The dash loops through aiming, rushing and counting; the dig passes through three
 * pauses, and both end in following. The dig has to reach its last state, because only there are
 * the flags and the animation speed of its first state set back.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>Bedmole: rushes at the hero three times, or digs itself in and bursts out under him.</summary>
public sealed class MonoEntityController30050 : MonoEntityControllerSpineBase
{
    const int IDLE = 1, DASH_BEGIN = 3, DASH = 4, DASH_END = 5, FLASH_MOVE_BEGIN = 6, FLASH_MOVE_MOVE = 7, COME_OUT = 8, Dashes = 3, BurstSound = 42, Burst = 50009;

    /// <summary>In seconds, and times its usual speed.</summary>
    const float FollowTime = 2, AimTime = .3f, DigTime = .3f, DigSpeed = 2, RiseTime = .7f;

    readonly WeightRandomCount _attacks = new(3);

    protected override int GetDefaultStateID() => IDLE;

    protected override void OnInit()
    {
        var param = EntityConfig.ControllerParam;
        _attacks.Add(DASH_BEGIN, param.GetInt("WeightDash", 60));
        _attacks.Add(FLASH_MOVE_BEGIN, param.GetInt("WeightDig", 40));
        CreateFollowState(IDLE, FollowTime, _attacks.GetRandom);
        CreateDash(param.GetFloat("DashTime", 1.3f), param.GetFloat("DashSpeedRatio", 5));
        CreateDig(param.GetFloat("FlashMoveWaitTime", 2), param.GetFloat("DigSpeedRatio", 1.5f));
    }

    void CreateDash(float seconds, float speed)
    {
        // The length of a whole dash, by default 5 * 1.3 = 6.5 times MoveSpeed.
        CreateAimState(DASH_BEGIN, DASH, EntityConfig.MoveSpeed * speed * seconds, AimTime);
        CreateState(DASH, () => BeginRush(), deltaTime =>
        {
            Rush(deltaTime, speed);
            ChangeStateAfter(seconds, DASH_END);
        });
        // The first two dashes lead back to aiming, the third to IDLE.
        CreateRepeat(DASH_END, 0, DASH_BEGIN, Dashes, IDLE);
    }

    void CreateDig(float seconds, float animationSpeed)
    {
        var blast = GetWeaponData("WeaponId", Burst);
        // Shared by the last two states: fixed when the mark appears and read when it comes out,
        // so it strikes the marked place even if the hero has left it.
        Vector3 target = default;
        CreatePause(FLASH_MOVE_BEGIN, DigTime, FLASH_MOVE_MOVE, () =>
        {
            SetAnimationSpeed(DigSpeed);
            PlayAnimation("Skill01", false);
            // Until COME_OUT shots neither aim at it nor hit it, and its touch hurts nobody.
            SetEcsStateDisable(EnumEcsState.CommonState);
        });
        CreatePause(FLASH_MOVE_MOVE, seconds, COME_OUT, () =>
        {
            target = HeroPlace;
            // The circle is as wide as the blast reaches and lasts as long as this state.
            Mark(target, blast.Reach, seconds);
            SetAnimationSpeed(animationSpeed);
        });
        CreatePause(COME_OUT, RiseTime, IDLE, () =>
        {
            SetAnimationSpeed(1);
            SetEcsStateEnable(EnumEcsState.CommonState);
            PlayAnimation("Skill02", false);
            Node.Position = target;
            blast.Shoot(target, Vector3.Zero);
            QevGame.Sound?.PlayUI(BurstSound, 1);
        });
    }
}
