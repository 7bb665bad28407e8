/*
 * Adds questions to game types through extension blocks, so that callers ask them as if they were
 * members of those types. Nothing is stored here: the answers are worked out anew from the records
 * and rule tables at each call. AddEquipScroll is the exception among them, as it changes the
 * dictionary it is given.
 */
namespace Brimwold;

/// <summary>Questions about what the player has reached.</summary>
public static class PlayerProgress
{
    extension(GameDataBattle battle)
    {
        /// <summary>Null until the records are loaded.</summary>
        public static GameDataBattle? Current => DataCenter.Instance.GetRecord<GameDataBattle>(DataCenter.Battle);
    }

    extension(Challenge)
    {
        public static bool IsFinishedSafe(int challengeId) => Challenge.IsFinished(challengeId);
    }

    extension(BrimwoldOutside)
    {
        public static int GetUserLevel() => GameDataHub.User.Info.Level;
    }

    extension(ChapterProgressData chapters)
    {
        // The chapter id serves as the stage id, so both calls give the same number.
        public int GetCurrentStageId() => chapters.GetCurrentChapterId();
    }

    extension(EquipScrollInfo scrolls)
    {
        /// <exception cref="ArgumentException">They are there already.</exception>
        public void AddEquipScroll(EquipScrollOneInfo one) => scrolls.EquipScrollDic.Add(one.EquipScrollID, one);
    }

    extension(WearInfo worn)
    {
        // Looks for the key alone: a position whose entry holds null or zero still counts as
        // taken.
        public bool IfEmptyByPos(int wearPos) => !worn.EquipDic.ContainsKey(wearPos);
    }

    extension(TalentRules)
    {
        public static int BigTalentCount => TalentRules.LevelGroups.Count(static group => group.BigTalent != null);

        // -1 when there is none.
        public static int MinTalentId => TalentRules.Talents.Keys.DefaultIfEmpty(-1).Min();
        public static int MaxTalentId => TalentRules.Talents.Keys.DefaultIfEmpty(-1).Max();

        // The last three digits of the id are the level: 12005 gives 5. A negative id keeps its
        // sign, so -1 stays -1.
        public static int GetBigTalentLevel() => TalentRules.GetCurrentBigTalentId() % 1000;
        public static int GetTalentLevel() => TalentRules.GetCurrentTalentId() % 1000;
    }

    extension(GameTaskData tasks)
    {
        /// <summary>The daily one that asks for all others.</summary>
        public GameTaskItemData? allFinishDailyTask => tasks.dailyTask.Find(static task => task.id is GameIds.DailyTask.AllFinishTask or GameIds.DailyTask.AllFinishTask_Daily);
    }
}
