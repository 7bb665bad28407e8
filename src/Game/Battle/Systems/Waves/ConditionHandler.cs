/*
 * Turns the goal's type number into a condition that calls finish once it is met. It comes back
 * idle: FlushManager.StartFlush calls Init on it, which subscribes it to its event.
 */
using System.Text.Json.Nodes;

namespace Brimwold;

/// <summary>Reads what wins a mission before its waves are over.</summary>
public static class ConditionHandler
{
    public const string TYPE = "Type", KILLID = "KillId", KILLCOUNT = "KillCount", ALIVETIME = "Time";

    /// <summary>Null for a mission that has none.</summary>
    public static ConditionBase? GetCondition(JsonObject? goal, Action finish)
    {
        switch (goal.GetInt(TYPE, -1))
        {
            case 0: return null;
            case 1: return new Condition_KillId(goal.GetInt(KILLID), finish);
            case 2: return new Condition_AliveTime(goal.GetFloat(ALIVETIME), finish);
            case 3: return new Condition_KillCount(goal.GetInt(KILLCOUNT), finish);
            // The fallback given above, so a missing type is told apart from an unknown one.
            // Either way the mission has no early win.
            case -1:
                GLog.LogError("Can't find condition type in mission config.");
                return null;
            case var type:
                GLog.LogError("Can't handle condition type - {0}, make sure type is right.", type);
                return null;
        }
    }
}
