/*
 * Ties the attack to the animation: a "Spit" event of the figure plays the sound, takes aim and
 * hands weapon, place and direction to the subclass. A subclass that overrides the setup has to
 * call this one, or nothing is spat.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>A long one on many feet. It spits whenever its mouth opens wide.</summary>
public abstract class CrawlingBoss : MonoEntityControllerSpineBase
{
    protected const int STATE_MOVE = 1, STATE_SPLIT = 4;
    const int SpitSound = 44;

    protected override int GetDefaultStateID() => STATE_MOVE;

    protected override void OnInit()
    {
        var weapon = GetWeaponData("WeaponId");
        ShootFrom("SpitHolder");
        SetDeadAnimationName("Dead");
        if (Figure != null) Figure.Happened += (_, name) =>
        {
            if (name != "Spit") return;
            QevGame.Sound?.PlayUI(SpitSound, 1);
            var (from, ahead) = Aim();
            Spit(weapon, from, ahead);
        };
    }

    /// <param name="ahead">The way to the hero.</param>
    protected abstract void Spit(WeaponData weapon, Vector3 from, Vector3 ahead);

    protected void Play(string animation, float speed = 1)
    {
        // Set each time, so that the speed of the animation before does not carry over.
        SetAnimationSpeed(speed);
        PlayAnimation(animation, true);
    }
}
