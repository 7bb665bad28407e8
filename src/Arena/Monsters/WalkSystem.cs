using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>Monsters walk straight at the hero, unless they are being pushed.</summary>
sealed class WalkSystem(Battle battle) : IEntitySystem
{
    /// <summary>Share of a push that is left after a second.</summary>
    const float PushLeft = .0001f;

    public void Update(float seconds)
    {
        float left = MathF.Pow(PushLeft, seconds);
        foreach (var entity in battle.Monsters)
        {
            ref var monster = ref battle.World.Get<Monster>(entity);
            var ahead = battle.Hero.Place - monster.Body.Place;
            float room = ahead.Length() - monster.Kind.Radius - Hero.Radius;
            var way = monster.Push * seconds;
            if (room > 0) way += ahead.Normalized() * Math.Min(monster.Kind.Speed * seconds, room);
            monster.Push *= left;
            monster.Body.Step(way, ahead.X);
        }
    }
}
