using System.Numerics;
using System.Text.Json.Nodes;

namespace Brimwold;

/// <summary>Reads how a bullet flies from a single number: the kind in the hundreds, its aim in the last two digits.</summary>
public static class BulletParamHandler
{
    public const string TYPE = "Type";

    /// <returns>Null when there is no such way.</returns>
    public static IBulletTypeParam? GetParam(JsonObject param, Vector3 pos)
    {
        const int kinds = 100000, aims = 100;
        if (param.ContainsKey(TYPE)) return GetParam(param.GetInt(TYPE) % kinds / aims, param.GetInt(TYPE) % aims, pos);
        GLog.LogError("Can't find Bullet type in param.");
        return null;
    }

    /// <inheritdoc cref="GetParam(JsonObject, Vector3)"/>
    public static IBulletTypeParam? GetParam(int type, int other, Vector3 pos) => (type, other) switch
    {
        (0, _) => new BulletParam_Const(default),
        (1, 1) => new BulletParam_Straight((BattleManager.PlayerState!.Position - pos).Normalized()),
        (1, 2) => new BulletParam_Straight(GoManager.FindNearestEnemy ? GoManager.GetNearestDirection() : Vector3.UnitZ),
        (2, _) => new BulletParam_FollowPlayer(),
        _ => null,
    };
}
