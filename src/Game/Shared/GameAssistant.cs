using System.Numerics;

namespace Brimwold;

/// <summary>Small steps that windows and the battle share.</summary>
public static class GameAssistant
{
    /// <summary>What a named event brings at this place, if it brings so much.</summary>
    public static T GetListenerParam<T>(object[]? args, int index, T otherwise) => index < args?.Length ? (T)args[index] : otherwise;

    public static void SetActiveAll(IEnumerable<Node> objects, bool active)
    {
        foreach (var node in objects) node.Active = active;
    }

    /// <summary>Loads the pictures of an effect ahead of need.</summary>
    public static void LoadResourceIdAsync(int resourceId)
    {
        if (CsvAssistant.GetResourcesCsv().GetRowByKey(resourceId) is { } row)
        {
            Assets.Load<EffectSeries>(row.Path.Trim())?.Prepare();
        }
        else GLog.LogError("LoadResourceIdAsync Failed: Resource ID Not Found --{0}", resourceId);
    }

    /// <summary>Walks, if it is switched on, and from now on only on the ground of these areas.</summary>
    public static void DoNavAgentMove(NavAgent? agent, Vector3 move, int areaMask)
    {
        WarpToNavBound(agent, areaMask);
        if (agent is { Enabled: true }) agent.Move(move);
    }

    /// <summary>Puts one that stands where it may not walk on the nearest ground.</summary>
    public static void WarpToNavBound(NavAgent? agent, int areaMask)
    {
        if (!agent.Alive() || !agent.Enabled) return;
        agent.Areas = areaMask;
        if (!agent.OnSurface) agent.Warp(agent.Node.Position);
    }

    /// <summary>A new list in another order.</summary>
    public static List<T> RandomListOrder<T>(List<T> list) => [.. list.OrderBy(static _ => Rand.Int(0, int.MaxValue))];

    /// <summary>If the player wants it. A warning comes three times within two seconds, or begins anew.</summary>
    public static void PlayVibration(VibrationType type)
    {
        const string id = "VibrationTweeningId";
        if (!PlayerPrefsManager.Instance.Vibration.Value) return;
        Device.Vibrate();
        if (type == VibrationType.Short) return;
        Tweens.Kill(id);
        Sequence.Of().WithId(id).Wait(1).Call(Device.Vibrate).Wait(1).Call(Device.Vibrate);
    }
}
