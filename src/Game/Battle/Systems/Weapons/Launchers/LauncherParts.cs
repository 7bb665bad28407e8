/*
 * Turns the numbers of launcher parts into objects, with one table for main parts and one for sub
 * parts. CreateMain and CreateSub look up a number and run the factory found there, which reads
 * its settings from the JSON parameters. The parts keep those settings, so a later change to the
 * JSON does not reach a part already made.
 */
using System.Text.Json.Nodes;

namespace Brimwold;

/// <summary>The parts of launchers by their numbers.</summary>
static class LauncherParts
{
    /// <summary>
    /// Number 4 falls back to target type 5, which GetTargetPos answers with the firing place
    /// itself, so its bullet appears where it was fired.
    /// </summary>
    static readonly Dictionary<int, Func<JsonObject?, IMainLauncherParamCreator>> Mains = new()
    {
        [1] = static param => new MainCreator_Straight(param.GetInt("TargetType")),
        [2] = static param => new MainCreator_Satellite(param.GetFloat("Radius"), param.GetFloat("RadiusAddition")),
        [3] = static param => new MainCreator_Parabola(param.GetFloat("Gravity"), param.GetFloat("Angle")),
        [4] = static param => new MainCreator_Const(param.GetInt("TargetType", 5)),
        [5] = static _ => new MainCreator_OffsetWithPlayer(),
        [6] = static param => new MainCreator_Bezier(param.GetInt("TargetType")),
    };

    /// <summary>
    /// Left out, the two angle limits of 104 become the largest float, in effect no limit, and the
    /// scales of 105 become 1.
    /// </summary>
    static readonly Dictionary<int, Func<JsonObject?, ISubLauncherParamCreator>> Subs = new()
    {
        [100] = static param => new SubCreator_Straight_Sector(param.GetFloat("AngularSpacing")),
        [101] = static param => new SubCreator_Straight_FlyBack(param.GetFloat("Acceleration")),
        [102] = static _ => new SubCreator_Straight_Circle(),
        [103] = static _ => new SubCreator_Straight_FollowPlayer(),
        [104] = static param => new SubCreator_Straight_TrackPlayer(
            param.GetFloat("IgnoreTrackDuration"), param.GetFloat("LimitAngle", float.MaxValue), param.GetFloat("TotalAngle", float.MaxValue)),
        [105] = static param => new SubCreator_Straight_Sin(param.GetFloat("ZScale", 1), param.GetFloat("XScale", 1)),
        [106] = static param => new SubCreator_Straight_Arc(param.GetFloat("Angle")),
        [200] = static _ => new SubCreator_Satellite_Const(),
        [600] = static param => new SubCreator_Bezier_FireBomb(param.GetFloat("Radius")),
    };

    /// <summary>
    /// An unknown number gives null instead of an exception, so the caller has to be ready for it.
    /// </summary>
    public static IMainLauncherParamCreator? CreateMain(int id, JsonObject? param) => Mains.TryGetValue(id, out var create) ? create(param) : null;
    public static ISubLauncherParamCreator? CreateSub(int id, JsonObject? param) => Subs.TryGetValue(id, out var create) ? create(param) : null;
}
