namespace Brimwold;

/// <summary>Throws what bounces off the walls and comes home to it.</summary>
public abstract class ReturningShotBoss : MonoEntityControllerSpineBase
{
    protected const int STATE_WAIT = 1, STATE_MOVE = 2, STATE_ATTACK_FAST = 5;

    /// <summary>In degrees, and seconds into the throw.</summary>
    const float Spread = 30, ThrowTime = .2f, ThrowSpeed = 2;

    protected override int GetDefaultStateID() => STATE_WAIT;

    protected float SpeedRatio => EntityConfig.ControllerParam.GetFloat("MoveSpeedRatio");

    protected void CreateWait(float seconds, int next) => CreatePause(STATE_WAIT, seconds, next, () =>
    {
        SetAnimationSpeed(1);
        PlayAnimation("Move", true);
    });

    /// <param name="bounces">Before it comes home.</param>
    /// <param name="weapons">Any of them each time.</param>
    protected void CreateThrows(int count, int bounces, params WeaponData[] weapons)
    {
        float length = GetAnimationTime("Skill01") / ThrowSpeed;
        CreateBurstState(STATE_ATTACK_FAST, STATE_WAIT, count, length, () =>
        {
            FaceHero();
            var (from, ahead) = Aim();
            weapons[Rand.Int(0, weapons.Length)].Shoot(from, new BulletParam_StraightFlyBack(EcsMath.GetRotatePos(ahead, default, Rand.Float(-Spread, Spread)), bounces, GoData.Index));
        }, () =>
        {
            FaceHero();
            SetAnimationSpeed(ThrowSpeed);
            PlayAnimation("Skill01", false);
            for (int i = 1; i < count; i++) AddAnimation("Skill01", false, 0);
        }, ThrowTime - length, count * length);
    }
}
