using System.Globalization;

namespace Brimwold;

/// <summary>More of records and settings.</summary>
public static class RecordsMore
{
    extension(GameDataBattle battle)
    {
        /// <summary>Null until the records are loaded.</summary>
        public static GameDataBattle? Current => DataCenter.Instance.GetRecord<GameDataBattle>(DataCenter.Battle);
    }

    extension(WearInfo worn)
    {
        public bool IfEmptyByPos(int wearPos) => !worn.EquipDic.ContainsKey(wearPos);
    }

    extension(PlayerPrefsManager prefs)
    {
        public bool HasAdjustTrack(string token) => prefs.AdjustCounts.ContainsKey(token);

        /// <summary>Gives the copy the words of a mail that was just received; null when there is no copy.</summary>
        public MailData? UpdateLocalMailText(MailData? fresh)
        {
            if (fresh == null || PlayerPrefsManager.Find(fresh.mailId) is not { } copy) return null;
            (copy.data.mailTitle, copy.data.mailContent, copy.mailTitleSliced) = (fresh.mailTitle, fresh.mailContent, fresh.mailTitleSliced);
            prefs.UpdateMail(copy);
            return copy;
        }

        /// <summary>Keeps only what the server still has and what the player has still to do something with; true when mails went.</summary>
        public bool SyncLocalMails(List<MailData>? mails)
        {
            if (mails is not { Count: > 0 })
            {
                prefs.RemoveMailAll();
                return false;
            }
            var kept = mails.Where(static mail => mail.NeedsAttention()).Select(static mail => mail.mailId).ToHashSet();
            var gone = prefs.StoredMailIds.Where(id => !kept.Contains(id)).ToArray();
            prefs.LoadLocalMailIds();
            foreach (var id in gone) prefs.RemoveMailFromLocal(id);
            return gone.Length > 0;
        }

        public void SetMailRewardReceived(MailData mail)
        {
            mail.IfRewardReceived = true;
            prefs.UpdateMail(mail);
        }

        public void SetChannelLoginId2(string id) => prefs.ChannelLoginId2.SetValue(id).Save();
    }

    extension(TalentRules)
    {
        public static int BigTalentCount => TalentRules.LevelGroups.Count(static group => group.BigTalent != null);

        // -1 when there is none.
        public static int MinTalentId => TalentRules.Talents.Keys.DefaultIfEmpty(-1).Min();
        public static int MaxTalentId => TalentRules.Talents.Keys.DefaultIfEmpty(-1).Max();

        public static int GetBigTalentLevel() => TalentRules.GetCurrentBigTalentId() % 1000;
        public static int GetTalentLevel() => TalentRules.GetCurrentTalentId() % 1000;

        public static bool HasEnoughCost(int goldCost, int dnaCost) => ItemInventory.GetDnaCount() >= dnaCost && Currency.GetGold() >= goldCost;
    }

    extension(GameTaskData tasks)
    {
        /// <summary>The daily one that asks for all others.</summary>
        public GameTaskItemData? allFinishDailyTask => tasks.dailyTask.Find(static task => task.id is ConstMore.DailyTask.AllFinishTask or ConstMore.DailyTask.AllFinishTask_Daily);
    }
}
