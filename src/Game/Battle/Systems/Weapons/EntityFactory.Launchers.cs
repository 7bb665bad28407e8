/*
 * Turns weapon and bullet rows into launcher creators when they are first asked for, and keeps
 * them so that later calls skip the tables. An unknown id is logged and answered with default, but
 * not stored, so the next call searches and logs again.
 */
namespace Brimwold;

// Launchers by the rows that describe them.
public static partial class EntityFactory
{
    /// <summary>
    /// Two tables, since a weapon and a bullet may have the same id.
    /// </summary>
    static readonly Dictionary<int, LauncherCreator> WeaponLaunchers = [], BulletLaunchers = [];

    public static LauncherCreator GetLauncherCreator(int weaponId)
    {
        if (WeaponLaunchers.TryGetValue(weaponId, out var creator)) return creator;
        if (CsvAssistant.GetWeaponCsv().GetRowByKey(weaponId) is { } row) return WeaponLaunchers[weaponId] = LauncherCreator.ToCreator(row);
        GLog.LogError("Can't find weapon config - {0}, convert launch creator failed.", weaponId);
        return default;
    }

    /// <summary>For what a bullet leaves when it ends.</summary>
    public static LauncherCreator GetDestroyLauncherCreator(int bulletId)
    {
        if (BulletLaunchers.TryGetValue(bulletId, out var creator)) return creator;
        if (CsvAssistant.GetBulletCsv().GetRowByKey(bulletId) is { } row) return BulletLaunchers[bulletId] = LauncherCreator.Get(row.DestroyCreateBulletParams);
        GLog.LogError("Can't find bullet config - {0}, get launch creator failed.", bulletId);
        return default;
    }
}
