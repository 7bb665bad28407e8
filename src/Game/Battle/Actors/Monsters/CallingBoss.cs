/*
 * Counts its called creatures against a limit. Entering the call state books a whole group and
 * announces it, the state's update brings it in once the time is over, and each death with the
 * called id frees one place.
 */
namespace Brimwold;

/// <summary>A boss that calls others into its arena, never too many at once.</summary>
public abstract class CallingBoss : MonoEntityControllerSpineBase
{
    Summons _summons = null!;
    int _id, _count, _most, _called;

    protected override void OnInit()
    {
        var param = EntityConfig.ControllerParam;
        (_id, _count, _most) = (param.GetInt("CallId"), param.GetInt("CallCount"), param.GetInt("CallMaxCount"));
        _summons = new(_id);
        BattleManager.OnEntityDead += OnAnyDead;
    }

    protected override void OnDeInit()
    {
        base.OnDeInit();
        BattleManager.OnEntityDead -= OnAnyDead;
    }

    /// <summary>Comes, marks their places, and goes on when they are there.</summary>
    protected void CreateCallState(int state, float seconds, int next)
    {
        float timer = 0;
        CreateState(state, () =>
        {
            timer = 0;
            // Only whole groups come: with 4 booked, 3 to a call and 6 at most, it goes straight
            // on to the next state.
            if (_called + _count > _most)
            {
                ChangeState(next);
                return;
            }
            _called += _count;
            _summons.Announce(_count, seconds, static () => BattleManager.PlayerState!.GetRandomPosInArena(.5f, 1));
        }, deltaTime =>
        {
            if ((timer += deltaTime) <= seconds) return;
            _summons.Come();
            ChangeState(next);
        });
    }

    void OnAnyDead(int entityId, int index, System.Numerics.Vector3 place)
    {
        // Any creature of this id counts, whoever called it, so the number is kept from falling
        // below 0.
        if (entityId == _id) _called = Math.Max(_called - 1, 0);
    }
}
