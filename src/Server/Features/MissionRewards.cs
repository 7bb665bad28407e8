/*
 * Grants rewards from RewardCsv for progress kept in visit.Player.Mission. Boxes are taken
 * strictly in order of id, so BoxLog needs only the last one; challenges can be taken in any order
 * and have a bit for each level.
 */
using Proto.Mission;

namespace Brimwold.Server;

/// <summary>Boxes along the chapters, and the rewards of challenges.</summary>
static class MissionRewards
{
    public static MissionReceiveBoxResponse TakeBox(Visit visit, MissionReceiveBoxRequest request)
    {
        var mission = visit.Player.Mission;
        Refusal.Unless(request.ConfigId > mission.BoxLog, Code.Taken);
        Refusal.Unless(request.ConfigId == mission.BoxLog + 1, Code.Parameters);
        var boxes = visit.Table<MissionBoxCsv>();
        var box = boxes.Find(request.ConfigId);
        // The last box of a chapter is followed by one of another chapter, or by none.
        bool last = boxes.GetRowByKey(box.ID + 1)?.ChapterId != box.ChapterId;
        // The last box waits until MissionId has passed its chapter; the others need only their
        // wave.
        Refusal.Unless(box.ChapterId < mission.MissionId || box.ChapterId == mission.MissionId && mission.WaveId >= box.WaveId && !last, Code.NotFinished);
        Purse.Grant(visit, visit.Table<RewardCsv>().Find(box.MainReward).reward);
        mission.BoxLog = request.ConfigId;
        return new();
    }

    public static MissionChallengeRewardResponse TakeReward(Visit visit, MissionChallengeRewardRequest request)
    {
        var mission = visit.Player.Mission;
        var challenge = visit.Table<challengeCsv>().Find(request.ChallengeId);
        // Level 2 has the bit 4, in the records and in the log of rewards alike.
        var (id, bit) = ((uint)challenge.MissionID, 1u << challenge.Level);
        Refusal.Unless((mission.ChallengeRecords.GetValueOrDefault(id) & bit) != 0, Code.NotFinished);
        uint taken = mission.ChallengeRewardLogs.GetValueOrDefault(id);
        Refusal.Unless((taken & bit) == 0, Code.Taken);
        Purse.Grant(visit, visit.Table<RewardCsv>().Find(challenge.Reward).reward);
        mission.ChallengeRewardLogs[id] = taken | bit;
        return new();
    }
}
