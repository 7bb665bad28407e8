/*
 * Decides whether an event may start a step of a group. CanTriggerGroup picks the step, matches
 * its triggers against the event and then puts its conditions to CheckCondition. Special states go
 * through GetState, which refreshes the value kept in the data module before reading it.
 */
namespace Brimwold;

// What must hold before a step begins.
public sealed partial class GuideManager
{
    /// <summary>
    /// Special states that are looked up when a step asks for them, so that nobody is led to where there is nothing to do. The table names
    /// them by these numbers; 1 stands for yes.
    /// </summary>
    static readonly Dictionary<int, Func<int>> States = new()
    {
        [1] = static () => MainUIPanel.PageInSight,
        [2] = static () => Number(MissionBoxRules.IsFirstBoxClaimable()),
        [3] = static () => Number(EquipManager.Instance.TryGetEquipRedDot(out var flags) && (flags & EquipRedDotFlags.eShouldWear) != 0),
        [4] = static () => Number(TalentRules.CanUpgradeNormalTalent()),
        [5] = static () => Number(HangUpManager.Instance is { IsRedDotTime: true, IsFirstPatrol: true }),
        [6] = static () => Number(ShopDataManager.Instance.HasSmallBoxKey()),
        [7] = static () => Number(MainUIPopSequence.HasLearned),
        [8] = static () => Number(DailyMissionManager.Instance.HasPlayableMission),
    };

    static int Number(bool yes) => yes ? 1 : 0;

    bool CanTriggerGroup(GuideGroup group, GuideTriggerKind kind, string about)
    {
        // A step can mark the group over before the last one, and the steps left may still begin;
        // so being over is not enough to refuse.
        if (_data.IsGuideOver(group.Group) && group.CompleteAll) return false;
        // While step 0 is shown, the event is tried on step 1; a waiting or suspended group is
        // asked for the step at its index.
        var step = group.IsGuideActive ? group.NextGuide : group.CurGuide;
        return step != null && about != "" && step.TriggerKind.Exists(trigger => trigger.Kind == kind && trigger.Args == about) && step.ConditionList.TrueForAll(CheckCondition);
    }

    /// <summary>
    /// A missing or unreadable number fails GuideOver and FunctionOpen but lets SpecialState hold,
    /// as does a key without a state. With 200:7:1 the step begins only if state 7 is 1. Kinds
    /// without a case, such as Level, hold.
    /// </summary>
    bool CheckCondition(GuideCondition condition) => condition.Kind switch
    {
        GuideConditionKind.GuideOver => condition.GetInt(1, out int group) && _data.IsGuideOver(group),
        GuideConditionKind.FunctionOpen => condition.GetInt(1, out int id) && SystemUnlockManager.Instance.IsFunctionUnlocked((FunctionId)id),
        GuideConditionKind.HaveNoBattle => !GameDataHub.Battle.CanResumeBattle,
        GuideConditionKind.OnlyMainPanel => QevGame.UI.GetOpenIds().All(static id => id is WindowID.MainUIPanel or WindowID.Currency or WindowID.GuideUIPanel or WindowID.NetDoing),
        GuideConditionKind.SpecialState => !condition.GetInt(1, out int key) || !condition.GetInt(2, out int wanted) || !GetState(key, out int state) || state == wanted,
        GuideConditionKind.NotOpen => false,
        _ => true,
    };

    bool GetState(int key, out int state)
    {
        // Keys outside the table keep what was last stored for them.
        if (States.TryGetValue(key, out var look)) _data.SetGuideSpecialState(key, look());
        return _data.HasGuideSpecialState(key, out state);
    }
}
