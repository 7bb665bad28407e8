/*
 * Packs its arguments into a request and hands it to NetworkManager with force off; the methods
 * return at once with nothing, and an answer reaches only the callback.
 */
using Proto.Develop;

namespace Brimwold;

/// <summary>For developers; servers that players use refuse it.</summary>
public static class DevelopRequests
{
    /// <summary>Logs in as any player.</summary>
    public static void DoRequestLogin(ulong UserId, uint type, Action<DevelopLoginResponse>? callback = null) =>
        NetworkManager.Request(new DevelopLoginRequest { UserId = UserId, Type = type }, callback, force: false);

    /// <summary>
    /// The text in extra is passed on unread as OtherData.
    /// </summary>
    public static void DoRequestChangeResource(int restype, int num, int itemid, string extra, Action<DevelopChangeResourceResponse>? callback = null) =>
        NetworkManager.Request(new DevelopChangeResourceRequest { ResType = restype, ResNum = num, ItemId = itemid, OtherData = extra }, callback, force: false);
}
