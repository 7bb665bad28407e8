using System.Numerics;

namespace Brimwold;

/// <summary>Holds the clock of the waves while bosses live, and changes the music for them.</summary>
public sealed class BossFightController
{
    const int BossMusic = 47, Entrance = 5127;

    /// <summary>Of a boss of scale 1, up to his eyes.</summary>
    const float Width = 4, Height = 5.5f;

    readonly Dictionary<int, (EntityRow Row, long MaxHp)> _bosses = [];

    /// <param name="Row">The boss with the highest id.</param>
    /// <param name="TotalHp">Of all living bosses.</param>
    public readonly record struct BossHpInfo(EntityRow Row, long TotalHp, long RemainingHp);

    public void Clear() => _bosses.Clear();

    public void OnEntitySpawned(int uniqueId, in EntityStats stats)
    {
        if (!((EntityCsvPlus)CsvAssistant.GetEntityCsv()).ContainBoss(stats.EntityId)) return;
        BattleManager.DpsMeter.StartTrackTarget(uniqueId);
        _bosses[uniqueId] = (CsvAssistant.GetEntityCsv().GetRowByKey(stats.EntityId)!, stats.MaxHp);
        QevGame.Sound?.PlayUI(Entrance, 1);
        if (!Hold(true)) return;
        QevGame.Sound?.MusicFadeOut(MusicPlayLayer.Main, true);
        QevGame.Sound?.PlayMusicFadeIn(BossMusic, MusicPlayLayer.Battle, true);
    }

    public void OnEntityDead(int uniqueId)
    {
        if (!_bosses.Remove(uniqueId)) return;
        BattleManager.DpsMeter.StopTrackTarget(uniqueId);
        if (!Hold(false)) return;
        QevGame.Sound?.MusicFadeOut(MusicPlayLayer.Battle, true);
        QevGame.Sound?.MusicFadeIn(MusicPlayLayer.Main);
    }

    /// <summary>Whether one of them can be seen in a part of the field, also in the middle of a leap.</summary>
    public bool IsSeenIn(Rect part)
    {
        foreach (var (id, (row, _)) in _bosses)
        {
            if (GoManager.GetData(id) is { Model.Active: true } view && part.Overlaps(Cover(row, view.Figure is Rig rig ? rig.PlaceOf("root") : view.Root.Position))) return true;
        }
        return false;
    }

    /// <summary>The part of the field that all of them cover, those who are only announced, too. Null without one.</summary>
    public Rect? Covered()
    {
        Rect? all = null;
        foreach (var (id, (row, _)) in _bosses)
        {
            if (GoManager.GetData(id) is not { } view) continue;
            var one = Cover(row, view.Root.Position);
            all = all is { } others ? Rect.Between(Vector2.Min(others.Min, one.Min), Vector2.Max(others.Max, one.Max)) : one;
        }
        return all;
    }

    static Rect Cover(EntityRow row, Vector3 feet) => new(feet.X - Width / 2 * row.Scale, feet.Z, Width * row.Scale, Height * row.Scale);

    /// <summary>Null without a living boss.</summary>
    public BossHpInfo? GetBossHpInfo()
    {
        EntityRow? greatest = null;
        long total = 0, harm = 0;
        foreach (var (id, (row, maxHp)) in _bosses)
        {
            total += maxHp;
            harm += (long)BattleManager.DpsMeter.GetTargetDamage(id);
            if (greatest == null || row.ID > greatest.ID) greatest = row;
        }
        return greatest == null ? null : new(greatest, Math.Max(total, 1), Math.Max(total - harm, 0));
    }

    /// <returns>The clock stood still and runs now, or the other way round.</returns>
    static bool Hold(bool on)
    {
        if (BattleManager.WaveManager is not { } waves) return false;
        bool before = waves.GetStopFlushState();
        waves.SetStopFlushState(on);
        return waves.GetStopFlushState() != before;
    }
}
