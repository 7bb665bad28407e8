using System.Globalization;
using Proto.Item;
using Proto.Pay;

namespace Brimwold;

/// <summary>More of records, settings and requests.</summary>
public static class RecordsMore
{
    extension(GameDataBattle battle)
    {
        /// <summary>Null until the records are loaded.</summary>
        public static GameDataBattle? Current => DataCenter.Instance.GetRecord<GameDataBattle>(DataCenter.Battle);
    }

    extension(FileUtils)
    {
        /// <summary>Empty when the text is damaged.</summary>
        public static string DesDecrypt(string value, bool encrypt) => encrypt ? TextCipher.Decrypt(value) : value;

        public static bool IsExistFile(string path) => File.Exists($"{FileUtils.LocalPath}/{path}");

        public static void DeleteFile(string fullpath)
        {
            if (File.Exists(fullpath)) File.Delete(fullpath);
        }

        public static void DeleteFile(string path, string name) => FileUtils.DeleteFile($"{path}/{name}");
    }

    extension(PlayerPrefsEncrypt)
    {
        public static uint GetUInt(string key, uint missing = 0) => PlayerPrefsEncrypt.Get(key, missing, PlayerPrefsEncrypt.Decrypt);
        public static float GetFloat(string key, float missing = 0) => PlayerPrefsEncrypt.Get(key, missing, PlayerPrefsEncrypt.Decrypt);
        public static bool GetBool(string key, bool missing = false) => PlayerPrefsEncrypt.Get(key, missing, PlayerPrefsEncrypt.Decrypt);
        public static void SetFloat(string key, float value) => PlayerPrefsEncrypt.SetString(key, value.ToString("G7", CultureInfo.InvariantCulture));
        public static void SetBool(string key, bool value) => PlayerPrefsEncrypt.SetString(key, value.ToString());
        public static void SetUInt(string key, uint value) => PlayerPrefsEncrypt.SetString(key, value.ToString(CultureInfo.InvariantCulture));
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

    extension(NetworkManager)
    {
        public static void RequestItemUse(int itemRowId, int count, int selectId, Action<ItemUseResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
            NetworkManager.Request(new ItemUseRequest { RowId = (uint)itemRowId, Count = (uint)count, SelectIdx = (uint)selectId }, onSuccess, onError);

        /// <summary>Delivers a product without any payment.</summary>
        public static void PayOnPcRequest(string iapId, string extraInfo, Action<PayOnPcResponse>? callBack, Action<PBErrorMsg>? onError) =>
            NetworkManager.Request<PayOnPcResponse>(new PayOnPcRequest { ProductId = iapId, ExtraInfo = extraInfo }, answer =>
            {
                MonthGiftPackManager.Instance.UpdateServerData(answer.DailyGiftPackDto);
                callBack?.Invoke(answer);
            }, onError, cache: true);
    }
}
