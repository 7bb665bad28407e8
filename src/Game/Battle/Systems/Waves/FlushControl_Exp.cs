using System.Numerics;

namespace Brimwold;

/// <summary>Experience that lies about: some at the start, and more from time to time.</summary>
public sealed class FlushControl_Exp
{
    readonly MissionRow _mission;
    readonly FlushTypeInterval? _timer;

    public FlushControl_Exp(MissionRow mission)
    {
        _mission = mission;
        if (mission.ExpBattleRange is [_, _, _, var seconds, var places]) _timer = new(seconds, () => Scatter(mission.ExpBattleRange, BattleManager.PlayerState!.Position, places));
    }

    public void Init()
    {
        if (_mission.ExpStartRange is [_, _, _, var places, ..]) Scatter(_mission.ExpStartRange, default, places);
    }

    public void Update(float deltaTime) => _timer?.Update(deltaTime);

    /// <param name="range">Inner and outer radius, and what lies there.</param>
    static void Scatter(int[] range, Vector3 center, int count)
    {
        List<Vector3> places = [];
        new FlushPosCircle(range[0], range[1]).AddPlaces(center, count, places);
        foreach (var place in places)
            if (BattleManager.Pick(BattleManager.GetDrops(range[2])) is [var id, _, var times, ..])
                for (; times > 0; times--) EntityFactory.CreateItem(place, id);
    }
}
