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

        public static void DeleteFile(string path, string name) => FileUtils.DeleteFile($"{path}/{name}");
    }

    extension(PlayerPrefsEncrypt)
    {
        public static void SetUInt(string key, uint value) => PlayerPrefsEncrypt.SetString(key, value.ToString(CultureInfo.InvariantCulture));
    }

    extension(PlayerPrefsManager prefs)
    {
        public void SetMailRewardReceived(MailData mail)
        {
            mail.IfRewardReceived = true;
            prefs.UpdateMail(mail);
        }

        public void SetChannelLoginId2(string id) => prefs.ChannelLoginId2.SetValue(id).Save();
    }

    extension(TalentRules)
    {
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
