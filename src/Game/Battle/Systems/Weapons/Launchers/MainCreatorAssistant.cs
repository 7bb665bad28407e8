/*
 * Builds the main part of a launcher from its number and JSON parameters. LauncherCreator.Get asks
 * here first, and the parts that aim come back to GetTargetPos in the other half of this class for
 * each shot.
 */
using System.Text.Json.Nodes;

namespace Brimwold;

/// <summary>The main parts of launchers by their numbers.</summary>
static partial class MainCreatorAssistant
{
    /// <summary>
    /// The factories run at each lookup, so two launchers with the same number get separate
    /// objects.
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

    /// <summary>Null for a number that nobody has.</summary>
    public static IMainLauncherParamCreator? GetLauncherParamCreator(int id, JsonObject? param) => Mains.TryGetValue(id, out var create) ? create(param) : null;
}
