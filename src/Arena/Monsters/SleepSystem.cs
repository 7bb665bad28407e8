/*
 * Takes monsters from their feet to their removal. The first loop lays down those without health,
 * the second ages the sleepers, fades them and at the end returns the body to the pool and deletes
 * the entity.
 */
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>Whoever has no health left falls asleep, drops something, and fades away after a while.</summary>
sealed class SleepSystem(Battle battle) : IEntitySystem
{
    const float Length = 2.2f, FadeTime = .6f;

    readonly EntityWorld _world = battle.World;
    readonly Query _sleepers = battle.World.All.With<Monster, Sleep>();

    public void Update(float seconds)
    {
        foreach (var entity in battle.Monsters)
            if (_world.Get<Monster>(entity).Health <= 0) Beat(entity);
            // He is in bed at last: now they can go, too.
            else if (battle.Hero.IsDown && Rand.Chance(seconds)) Fall(entity);
        foreach (var entity in _sleepers)
        {
            float age = _world.Get<Sleep>(entity).Age += seconds;
            var body = _world.Get<Monster>(entity).Body;
            // Stays at 1 until age 1.6, then falls: at 1.9 it is .3 / .6 = .5.
            body.Fade(Math.Min((Length - age) / FadeTime, 1));
            if (age < Length) continue;
            battle.Bodies.Return(body);
            _world.Delete(entity);
        }
    }

    /// <summary>
    /// Only here are kills counted and loot dropped; those who lie down after the hero has fallen
    /// give neither.
    /// </summary>
    void Beat(Entity entity)
    {
        ref readonly var monster = ref _world.Get<Monster>(entity);
        battle.Sounds.Play(monster.Kind.Voice, monster.Kind.IsElite ? 10 : 200);
        battle.Score.Kills++;
        monster.Kind.Loot.Drop(_world, monster.Body.Place);
        Fall(entity);
    }

    void Fall(Entity entity)
    {
        _world.Get<Monster>(entity).Body.Lie();
        // Sleep takes the entity out of battle.Monsters, so it no longer bites and can't be beaten
        // twice.
        _world.Add<Sleep>(entity);
    }
}
