/*
 * Rebuilds a set of discs from the monsters' places on each update, then tests every pellet
 * against it. A hit takes health at once, while Harm and Critical gather on the monster until
 * NumberSystem shows and clears them, and WalkSystem turns Push into movement.
 */
using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>Pellets hit whom they touch: he flashes, is pushed back and loses health.</summary>
sealed class HitSystem(Battle battle) : IEntitySystem
{
    const float CriticalChance = .06f, CriticalHarm = 2, Push = 6;

    readonly EntityWorld _world = battle.World;
    readonly Query _shots = battle.World.All.With<Shot>();
    readonly Discs _discs = new();
    readonly List<Entity> _monsters = [];

    public void Update(float seconds)
    {
        if (_shots.Count == 0) return;
        _discs.Clear();
        _monsters.Clear();
        foreach (var monster in battle.Monsters)
        {
            var body = _world.Get<Monster>(monster).Body;
            _discs.Add(body.Place, body.Kind.Radius);
            // Added in step with the discs, so that a disc's index also finds its monster.
            _monsters.Add(monster);
        }
        foreach (var entity in _shots)
        {
            ref var shot = ref _world.Get<Shot>(entity);
            foreach (int i in _discs.Touching(shot.Place, Shot.Radius))
            {
                float distance = Vector2.Dot(_discs.Middle(i) - shot.Start, shot.Direction);
                // Measured along the flight from the start, a monster must lie beyond the last one
                // hit; this keeps a pellet from striking the same standing monster on each frame
                // in which they touch.
                if (distance <= shot.LastHit) continue;
                shot.LastHit = distance;
                Hit(shot, ref _world.Get<Monster>(_monsters[i]));
                // With Hits at 2, the first monster leaves 1 and the pellet flies on; the second
                // uses it up.
                if (--shot.Hits > 0) continue;
                _world.Delete(entity);
                break;
            }
        }
    }

    void Hit(in Shot shot, ref Monster monster)
    {
        bool critical = Rand.Chance(CriticalChance);
        float harm = shot.Harm * Rand.Float(.9f, 1.1f) * (critical ? CriticalHarm : 1);
        monster.Health -= harm;
        monster.Harm += harm;
        monster.Critical |= critical;
        // Replaces an earlier push instead of adding to it; a mass of 2 gives 3 units a second.
        monster.Push = shot.Direction * (Push / monster.Kind.Mass);
        monster.Body.Flash();
        battle.Sounds.Play("HitSoft", 160);
        battle.Effects.Show(critical ? "Crit" : "Hit", shot.Seen, Rand.Float(0, 360));
    }
}
