/*
 * Builds the optional sub part of a launcher, which reworks what the main part made.
 * LauncherCreator.Get does not ask here when the main number is 0, and when the answer is null the
 * main part's parameters are used as they are.
 */
using System.Text.Json.Nodes;

namespace Brimwold;

/// <summary>What may be special about a volley, by its number.</summary>
static class SubCreatorAssistant
{
    /// <summary>
    /// The parts expect a fitting main part: most of the 100s work on straight shots, 200 on
    /// satellites and 601 on curves. Nothing checks the pair here; a part finds out only when a
    /// shot is made.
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
        [601] = static param => new SubCreator_Bezier_Drone(param.GetFloat("RandomRadius")),
    };

    /// <summary>Null for a number that nobody has.</summary>
    public static ISubLauncherParamCreator? GetLauncherParamCreator(int id, JsonObject? param) => Subs.TryGetValue(id, out var create) ? create(param) : null;
}
