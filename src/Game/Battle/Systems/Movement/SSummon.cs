/*
 * Each caller swings between waiting and calling, and one Counter times both. When it reaches Cd,
 * a call is spent and a ring is ordered; then the caller is held in place for CallTime.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Brimwold;

/// <summary>Some monsters stand still for a moment and call others.</summary>
public sealed class SSummon(EntityWorld world) : BattleSystem(world)
{
    const float CallTime = 1, Delay = 1;

    readonly Query _callers = world.All.With<CSummon, CSummonParam, CEntityMoveData>();
    readonly List<Vector3> _ring = [];

    public override void Update(float seconds)
    {
        foreach (var entity in _callers)
        {
            ref var state = ref World.Get<CSummonParam>(entity);
            // The last call leaves CallTimes at 0 while Calling is true, so both are tested, or he
            // would never be let go.
            if (state is { CallTimes: < 1, Calling: false }) continue;
            state.Counter += seconds;
            var place = World.Get<Translation>(entity).Value;
            if (state.Calling)
            {
                World.Get<CEntityMoveData>(entity).NextPos = place;
                if (state.Counter >= CallTime) (state.Calling, state.Counter) = (false, 0);
            }
            else if (World.Get<CSummon>(entity) is var call && state.Counter >= call.Cd)
            {
                state = new(0, state.CallTimes - 1, true);
                Call(call, place);
            }
        }
    }

    /// <summary>They come in a ring round him.</summary>
    void Call(in CSummon call, Vector3 place)
    {
        _ring.Clear();
        float turn = Rand.Float(0, 360);
        // Four of them stand 90 degrees apart, from a random first angle.
        for (int i = 0; i < call.Count; i++) _ring.Add(place + EcsMath.GetDirection(turn + 360f / call.Count * i) * call.Radius);
        // A span cannot be stored, so the shared list is free for the next caller.
        if (call.Count > 0) EntityFactory.DelayCreateEntities(call.EntityId, CollectionsMarshal.AsSpan(_ring), EntitySpawnKind.EnemyFollow, Delay, exactDelay: false);
    }
}
