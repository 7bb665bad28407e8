using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>
/// Tells how much a monster was hurt, at most so often: what comes in between is added up. Numbers tell of the fight, they are not the fight.
/// </summary>
sealed class NumberSystem(Battle battle) : IEntitySystem
{
    const float Pause = .3f;

    /// <summary>Plain numbers in sight; of more, the farthest from the hero are left out.</summary>
    const int MostPlain = 12;

    readonly EntityWorld _world = battle.World;
    readonly Query _hurt = battle.World.All.With<Monster>(), _numbers = battle.World.All.With<Number>();

    public void Update(float seconds)
    {
        foreach (var entity in _numbers)
        {
            ref var number = ref _world.Get<Number>(entity);
            number.Age += seconds;
            if (number.Age > number.Length) _world.Delete(entity);
        }
        foreach (var entity in _hurt)
        {
            ref var monster = ref _world.Get<Monster>(entity);
            monster.Quiet -= seconds;
            if (monster.Harm <= 0 || monster.Quiet > 0) continue;
            Show(monster);
            (monster.Harm, monster.Critical, monster.Quiet) = (0, false, Pause);
        }
    }

    void Show(in Monster monster)
    {
        var place = monster.Body.Place + new Vector2(Rand.Float(-.4f, .4f), monster.Kind.Height);
        if (!monster.Critical && !HasRoom(place)) return;
        _world.Add(_world.Create(), new Number { Value = (int)MathF.Round(monster.Harm), Critical = monster.Critical, Place = place });
    }

    bool HasRoom(Vector2 place)
    {
        int plain = 0;
        Entity farthest = default;
        float most = Vector2.DistanceSquared(place, battle.Hero.Place);
        foreach (var entity in _numbers)
        {
            ref readonly var number = ref _world.Get<Number>(entity);
            if (number.Critical) continue;
            plain++;
            float distance = Vector2.DistanceSquared(number.Place, battle.Hero.Place);
            if (distance > most) (farthest, most) = (entity, distance);
        }
        if (plain < MostPlain) return true;
        _world.Delete(farthest);
        return farthest != default;
    }
}
