using System.Numerics;

namespace Brimwold;

/// <summary>Calls when so many monsters are dead; at most once for the kills of one frame.</summary>
public sealed class SpawnTrigger
{
    readonly List<int> _thresholds;
    readonly Action<int, Vector3> _callback;
    int _next, _kills;

    /// <param name="callback">Gets the number of the threshold, and where somebody fell.</param>
    public SpawnTrigger(List<int> thresholds, Action<int, Vector3> callback)
    {
        (_thresholds, _callback) = (thresholds, callback);
        BattleManager.OnEnemyKilled += OnKills;
    }

    public void Release() => BattleManager.OnEnemyKilled -= OnKills;

    void OnKills(List<HitEventData> kills)
    {
        if (_next == _thresholds.Count) return;
        _kills += kills.Count;
        if (_kills < _thresholds[_next]) return;
        _callback(_next++, kills[0].Pos);
        if (_next == _thresholds.Count) Release();
    }
}
