/*
 * Adds static helpers to the network classes. Most of them build a request and hand it to
 * NetworkManager together with the caller's callbacks; the others log the journal of waiting
 * requests and read a message number from raw bytes.
 */
using Proto.Item;
using Proto.Pay;

namespace Brimwold;

/// <summary>More requests to the game server, and those that wait.</summary>
public static class GameRequests
{
    extension(NetworkManager)
    {
        public static void RequestBuyPowerInfo(Action<Proto.Shop.ShopBuyLifeValueResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
            NetworkManager.RequestShopBuyPower(false, onSuccess, onError);

        public static void RequestItemUse(int itemRowId, int count, int selectId, Action<ItemUseResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
            NetworkManager.Request(new ItemUseRequest { RowId = (uint)itemRowId, Count = (uint)count, SelectIdx = (uint)selectId }, onSuccess, onError);

        /// <summary>Delivers a product without any payment.</summary>
        public static void PayOnPcRequest(string iapId, string extraInfo, Action<PayOnPcResponse>? callBack, Action<PBErrorMsg>? onError) =>
            NetworkManager.Request<PayOnPcResponse>(new PayOnPcRequest { ProductId = iapId, ExtraInfo = extraInfo }, answer =>
            {
                // Comes before callBack, so that the caller already finds the gift pack data
                // renewed.
                MonthGiftPackManager.Instance.UpdateServerData(answer.DailyGiftPackDto);
                callBack?.Invoke(answer);
            }, onError, cache: true);
    }

    extension(HttpNetManager)
    {
        /// <summary>The requests that wait to be sent, by their numbers: what is in them is nobody's business.</summary>
        public static void LogCachedQueue()
        {
            // The journal lists only keys; the content of each request is looked up in Prefs under
            // its key. One that cannot be read is logged as an error, and the loop goes on.
            foreach (var (place, key) in RequestJournal.Load(RequestJournal.Name).Index())
            {
                if (RequestJournal.Read(Prefs.GetText(key)) is { } message) GLog.Log("cachedQueue {0}:{1}:{2}", place, key, message.GetMessageId());
                else GLog.LogError("cachedQueue {0}:{1} with no content!!!", place, key);
            }
        }
    }

    extension(PackageFactory)
    {
        // Reads the first two bytes in the byte order of the machine: 01 02 gives 513 on a
        // little-endian one. Fewer than two bytes throw.
        public static ushort GetMessageIdFromBytes(byte[] bytes) => BitConverter.ToUInt16(bytes);
    }
}
