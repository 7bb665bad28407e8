/*
 * Moves each piece of loot through its stages: it jumps aside, waits until the hero is near, then
 * flies to him and is taken. Age and Comes in the Loot itself tell the stage, and Take credits the
 * Score and plays the sound.
 */
using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>What is dropped jumps aside; what the hero comes near flies to him, faster and faster.</summary>
sealed class LootSystem(Battle battle) : IEntitySystem
{
    /// <summary>
    /// Coming loot starts at -7 and gains 55 a second, so it backs off for about .13 seconds before
    /// it turns.
    /// </summary>
    const float JumpTime = .25f, Near = 3.2f, Taken = .6f, Away = -7, Pull = 55, RowPause = .4f;

    readonly EntityWorld _world = battle.World;
    readonly Query _all = battle.World.All.With<Loot>();

    // What is taken in a row sounds higher and higher.
    int _row;
    float _last;

    public void Update(float seconds)
    {
        if (battle.Hero.IsDown) return;
        var hand = battle.Hero.Place + Vector2.UnitY;
        foreach (var entity in _all)
        {
            ref var loot = ref _world.Get<Loot>(entity);
            loot.Age += seconds;
            if (loot.Age < JumpTime) loot.Place += loot.Jump * (seconds / JumpTime);
            var way = hand - loot.Place;
            float distance = way.Length();
            if (!loot.Comes)
            {
                if (distance > Near || loot.Age < JumpTime) continue;
                (loot.Comes, loot.Speed) = (true, Away);
            }
            loot.Speed += Pull * seconds;
            // The step is capped at the distance, so fast loot can't shoot past the hand; a
            // negative speed moves it away.
            loot.Place += way.Normalized() * Math.Min(loot.Speed * seconds, distance);
            if (loot.Speed <= 0 || distance - loot.Speed * seconds > Taken) continue;
            Take(loot.Kind);
            _world.Delete(entity);
        }
    }

    void Take(LootKind kind)
    {
        // Each row step is a semitone: step 12 doubles the pitch and is the highest. A pause of .4
        // seconds or more starts again at 0.
        _row = Time.Now - _last < RowPause ? Math.Min(_row + 1, 12) : 0;
        _last = Time.Now;
        battle.Sounds.Play(kind.Sound, 120, MathF.Pow(2, _row / 12f));
        battle.Score.Gold += kind.Gold;
        battle.Score.Learn(kind.Experience);
    }
}
