/*
 * Looks for a touch at most once per Interval and lets only the closest monster bite, so a crowd
 * hurts no faster than one.
 */
using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>The nearest monster that touches the hero hurts him, ten times a second.</summary>
sealed class BiteSystem(Battle battle) : IEntitySystem
{
    const float Interval = .1f, Reach = .15f;

    float _wait;

    public void Update(float seconds)
    {
        _wait -= seconds;
        if (_wait > 0 || battle.Hero.IsDown) return;
        _wait = Interval;
        MonsterKind? nearest = null;
        float best = Reach;
        foreach (var monster in battle.Monsters)
        {
            var body = battle.World.Get<Monster>(monster).Body;
            // Distance between the rims, negative when they overlap. With a monster radius of .5,
            // it bites when the centres are closer than .5 + .45 + .15 = 1.1.
            float gap = Vector2.Distance(body.Place, battle.Hero.Place) - body.Kind.Radius - Hero.Radius;
            if (gap < best) (nearest, best) = (body.Kind, gap);
        }
        if (nearest == null) return;
        battle.Hero.Hurt(nearest.Bite);
        if (battle.Hero.IsDown) battle.Sounds.Play("HeroDown", 10);
        else battle.Sounds.Play("HeroHurt", 10, pause: 1);
    }
}
