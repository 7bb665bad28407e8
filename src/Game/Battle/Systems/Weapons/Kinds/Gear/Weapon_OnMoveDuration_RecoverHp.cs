/*
 * Gathers the time of those updates in which the hero has moved, and heals him when it reaches the
 * duration. Standing pauses the count but does not clear it.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>Heals him while he walks.</summary>
public sealed class Weapon_OnMoveDuration_RecoverHp : Gear
{
    /// <summary>Who has moved less stands.</summary>
    const float Least = .01f;

    Vector3 _currentPos;
    float _counter, _duration;

    protected override void OnInit()
    {
        base.OnInit();
        (_currentPos, _duration) = (Hero.Position, Param("Duration"));
    }

    protected override void OnUpdate(float deltaTime)
    {
        // The old place is kept, so tiny steps in one direction add up: at .004 each, the third
        // one counts.
        if (Vector3.Distance(_currentPos, Hero.Position) < Least) return;
        _currentPos = Hero.Position;
        _counter += deltaTime;
        if (_counter < _duration) return;
        _counter -= _duration;
        Heal(Param("Value"));
    }
}
