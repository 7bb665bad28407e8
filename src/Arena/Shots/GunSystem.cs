/*
 * Reloads the gun on each update, turns it to the nearest monster in range and, when loaded,
 * creates a fan of Shot entities. From then on the pellets are on their own: FlightSystem moves
 * them and HitSystem spends them.
 */
using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>The hero aims at the nearest monster and fires as soon as he has reloaded.</summary>
sealed class GunSystem(Battle battle) : IEntitySystem
{
    /// <summary>Degrees between two pellets.</summary>
    const float Spread = 9;

    public void Update(float seconds)
    {
        var (hero, gun, load) = (battle.Hero, battle.Hero.Gun, GunLevel.At(battle.Score.Level));
        gun.Rounds = load.Pellets;
        // Loaded runs from 0 to 1 and stops there, so waiting without a target saves up one
        // volley, not several.
        gun.Loaded = Math.Min(gun.Loaded + seconds / load.Reload, 1);
        if (hero.IsDown || Nearest() is not { } target)
        {
            gun.Rest();
            return;
        }
        gun.Aim(target - hero.Place);
        if (gun.Loaded < 1) return;
        gun.Loaded = 0;
        Fire(load, target);
    }

    void Fire(GunLevel load, Vector2 target)
    {
        var gun = battle.Hero.Gun;
        gun.Fire();
        battle.Sounds.Play("Scattergun", 90);
        // Shot.Seen adds this height again, so pellets appear at the muzzle while their hits are
        // reckoned on the ground.
        var muzzle = gun.Muzzle - Vector2.UnitY * Shot.Height;
        // Who stands at the muzzle already is hit where he is.
        var ahead = target - muzzle;
        // Within one unit the direction to the target is unsteady or even zero, so the gun's own
        // angle serves.
        float angle = ahead.LengthSquared() > 1 ? ahead.Angle() : gun.Angle;
        for (int i = 0; i < load.Pellets; i++)
        {
            // Centres the fan on the aim: three pellets go at -9, 0 and 9 degrees, four at -13.5,
            // -4.5, 4.5 and 13.5.
            var direction = Maths.Direction(angle + (i - (load.Pellets - 1) / 2f) * Spread);
            battle.World.Add(battle.World.Create(), new Shot { Start = muzzle, Direction = direction, Harm = load.Harm, Hits = load.Hits });
        }
    }

    Vector2? Nearest()
    {
        Vector2? nearest = null;
        // Starting from the squared range leaves out monsters that pellets could not reach.
        float best = Shot.Range * Shot.Range;
        foreach (var monster in battle.Monsters)
        {
            var place = battle.World.Get<Monster>(monster).Body.Place;
            float distance = Vector2.DistanceSquared(place, battle.Hero.Place);
            if (distance < best) (nearest, best) = (place, distance);
        }
        return nearest;
    }
}
