using Proto.Develop;

namespace Brimwold;

/// <summary>For developers; servers that players use refuse it. Answers are logged, and told only when all is done.</summary>
public static class DevelopRequests
{
    /// <summary>Logs in as any player.</summary>
    public static void DoRequestLogin(ulong UserId, uint type, Action<DevelopLoginResponse>? callback = null) =>
        Send(new DevelopLoginRequest { UserId = UserId, Type = type }, callback);

    public static void DoRequestChangeResource(int restype, int num, int itemid, string extra, Action<DevelopChangeResourceResponse>? callback = null) =>
        Send(new DevelopChangeResourceRequest { CommonParams = NetworkManager.GetCommonParams(), ResType = restype, ResNum = num, ItemId = itemid, OtherData = extra }, callback);

    static void Send<T>(IMessageExtention message, Action<T>? callback) where T : IAnswer => NetworkManager.TrySendMessage(message, answer =>
    {
        GLog.Log("{0}", answer);
        if (answer is T { Code: 0 } done) callback?.Invoke(done);
    }, isShowMask: false, isCache: false);
}
