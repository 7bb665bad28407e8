using System.Numerics;
using System.Text.Json.Nodes;

namespace Brimwold;

/// <summary>Sends volleys on their way: the main part tells where to, the other what is special about it.</summary>
public readonly partial record struct LauncherCreator
{
    public static LauncherCreator ToCreator(WeaponRow row) => Get(row.MainParamCreatorID, row.SubParamCreatorID, row.Params);
    public static LauncherCreator Get(int mainId, int subId, JsonObject? param) => default;

    /// <summary>For what a bullet leaves: the ids stand in the object itself.</summary>
    public static LauncherCreator Get(JsonObject param) => default;

    /// <param name="trajectory">How many.</param>
    public void FireBullet(int trajectory, int bulletId, in WeaponStats stats, Vector3 pos, bool isPlayerFire) { }

    /// <inheritdoc cref="FireBullet(int, int, in WeaponStats, Vector3, bool)"/>
    public void FireBullet(int trajectory, int bulletId, AttributeSet weaponStatsGroup, Vector3 pos, bool isPlayerFire) { }
}
