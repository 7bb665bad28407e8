using System.Numerics;

namespace Brimwold;

/// <summary>Knows how bullets look, and whom each has hit.</summary>
public sealed class BulletManager : MonoGlobalSingleton<BulletManager>
{
    /// <summary>The pictures of each bullet: some cover the crowd with a second one.</summary>
    readonly List<EffectSeries[]> _series = [];
    readonly Dictionary<int, int> _places = [];

    /// <summary>Updates between two looks at who is safe no more.</summary>
    const int LookAround = 4;

    /// <summary>Until when somebody is safe from a bullet.</summary>
    readonly Dictionary<(int Bullet, int Unit), double> _safe = [];
    internal readonly Dictionary<int, FxBase> _trails = [];
    int _trailNumber;

    /// <summary>So fine that no rounding ever decides whether somebody is hit in this frame or in the next.</summary>
    double _clock;

    /// <returns>Its picture, for <see cref="GetSeries"/>; −1 when there is nothing to see.</returns>
    public int GetBullet(int resourceId)
    {
        if (resourceId == 0) return -1;
        if (_places.TryGetValue(resourceId, out int place)) return place;
        var path = CsvAssistant.GetResourcesCsv().GetRowByKey(resourceId)?.Path.Trim();
        if (path == null) GLog.LogError("Can't find resource config by id: {0}", resourceId);
        _places.Add(resourceId, place = _series.Count);
        _series.Add([.. new[] { path, path + "Front", path + "Rim" }.Select(Assets.Load<EffectSeries>).OfType<EffectSeries>()]);
        return place;
    }

    /// <summary>Has its pictures drawn ahead of need.</summary>
    public void Prepare(int resourceId)
    {
        if (GetBullet(resourceId) is >= 0 and var place)
            foreach (var series in _series[place]) series.Prepare();
    }

    /// <param name="layer">Where it is drawn, in the words of the series.</param>
    public EffectSeries? GetSeries(int place, string layer)
    {
        if (place < 0) return null;
        foreach (var series in _series[place])
            if (series.Drawn == layer) return series;
        return null;
    }

    /// <summary>Whether it may hurt him now. If so he is safe from it for a while.</summary>
    public bool ContainHitEntity(int bulletKey, int entityKey, float hitDuringTime)
    {
        if (_safe.TryGetValue((bulletKey, entityKey), out double until) && until > _clock) return false;
        _safe[(bulletKey, entityKey)] = _clock + hitDuringTime;
        return true;
    }

    /// <summary>The bullet, what it leaves, and what that leaves.</summary>
    public static List<int> WithHeirs(int bulletId)
    {
        List<int> all = [];
        for (int id = bulletId; id != 0 && !all.Contains(id); id = CsvAssistant.GetBulletCsv().GetRowByKey(id)?.DestroyCreateBulletParams.GetInt("Id") ?? 0) all.Add(id);
        return all;
    }

    /// <summary>What a bullet leaves when it ends.</summary>
    public void FireBulletCreateBullet(int destroyBulletId, in WeaponStats destroyWeaponStats, Vector3 pos, bool isPlayerFire)
    {
        var left = CsvAssistant.GetBulletCsv().GetRowByKey(destroyBulletId)?.DestroyCreateBulletParams;
        if (left.GetInt("Id") is > 0 and var id)
            EntityFactory.GetDestroyLauncherCreator(destroyBulletId).FireBullet(left.GetInt("Trajectory", 1), id, destroyWeaponStats, pos, isPlayerFire);
        else GLog.LogError("Can't fire destroy bullet, bullet id : {0}.", destroyBulletId);
    }

    /// <summary>Follows a drop that flies.</summary>
    public int GetTrail(int trailId, Vector3 pos, float scale)
    {
        _trails.Add(++_trailNumber, FxManager.Get(trailId, pos, scale, -1));
        return _trailNumber;
    }

    public void UpdateTrailPos(int key, Vector3 pos)
    {
        if (_trails.TryGetValue(key, out var trail)) trail.Node.Position = pos;
    }

    public void RecycleTrail(int key)
    {
        if (_trails.Remove(key, out var trail)) trail.Recycle();
    }

    public void Clear()
    {
        foreach (var trail in _trails.Values) trail.Recycle();
        _trails.Clear();
        _safe.Clear();
    }

    protected override void Update()
    {
        _clock += Time.Delta;
        if (Time.Frame % LookAround != 0) return;
        foreach (var (pair, until) in _safe)
            if (until <= _clock) _safe.Remove(pair);
    }
}
