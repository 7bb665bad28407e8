using System.Numerics;
using System.Text.Json.Nodes;

namespace Brimwold;

/// <summary>Sends volleys on their way: the main part tells where to, the other what is special about it.</summary>
public readonly record struct LauncherCreator(IMainLauncherParamCreator? Main, ISubLauncherParamCreator? Sub)
{
    public static LauncherCreator ToCreator(WeaponRow row) => Get(row.MainParamCreatorID, row.SubParamCreatorID, row.Params);

    public static LauncherCreator Get(int mainId, int subId, JsonObject? param) =>
        new(MainCreatorAssistant.GetLauncherParamCreator(mainId, param), mainId == 0 ? null : SubCreatorAssistant.GetLauncherParamCreator(subId, param));

    /// <summary>For what a bullet leaves: the ids stand in the object itself.</summary>
    public static LauncherCreator Get(JsonObject? param)
    {
        if (param?.ContainsKey("MainLauncherId") != true) GLog.LogError("Can't find find creator main launcher id. All key - {0}", string.Join(',', param?.Select(cell => cell.Key) ?? []));
        return Get(param.GetInt("MainLauncherId"), param.GetInt("SubLauncherId"), param);
    }

    /// <summary>How one shot of a volley flies; null without a launcher.</summary>
    /// <param name="heading">For bombs that are thrown one by one; not a number when chance decides.</param>
    public IBulletTypeParam? GetLauncherParam(Volley volley, int index, float heading = float.NaN)
    {
        if (Main?.GetLauncherParam(volley, index) is not { } param) return null;
        return Sub?.GetLauncherParam(param, volley, index, heading) ?? param;
    }

    /// <param name="trajectory">How many.</param>
    public void FireBullet(int trajectory, int bulletId, in WeaponStats stats, Vector3 pos, bool isPlayerFire)
    {
        var volley = new Volley(pos, trajectory);
        for (int i = 0; i < trajectory; i++) EntityFactory.CreateBullet(bulletId, stats, pos, isPlayerFire, GetLauncherParam(volley, i), 0);
    }

    /// <inheritdoc cref="FireBullet(int, int, in WeaponStats, Vector3, bool)"/>
    public void FireBullet(int trajectory, int bulletId, AttributeSet weaponStatsGroup, Vector3 pos, bool isPlayerFire)
    {
        var volley = new Volley(pos, trajectory);
        for (int i = 0; i < trajectory; i++)
            EntityFactory.CreateBullet(bulletId, weaponStatsGroup, pos, isPlayerFire, GetLauncherParam(volley, i), 0, copyStats: true);
    }
}
