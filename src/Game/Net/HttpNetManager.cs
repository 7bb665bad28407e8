using System.Security.Cryptography;
using System.Text;
using Proto.Common;
using Proto.User;

namespace Brimwold;

/// <summary>
/// Carries requests to the game server, and brings each of them one answer: the server's last word, or one that is made here when there
/// is none. Answers have changed the records before anybody hears of them.
/// </summary>
public sealed partial class HttpNetManager : SingleClass<HttpNetManager>
{
    // Codes of answers that are made here: not sent, no connection, a bad HTTP status, not to be read.
    public const int DefaultErrorCode = Const.ErrorCode.NotConnect;
    public const int ErrorCodeConnectionError = 9998, ErrorCodeProtocolError = 9997, ErrorCodeProtocolDataProcessingError = 9996;

    /// <summary>After a lost answer, with a pause before each.</summary>
    public const int MostRepeats = 2;
    public const float RepeatPause = .5f;

    const int StaleNumber = 100, MostResends = 3;
    const float TimeOutSecondsLong = 25;

    /// <summary>While a player waits.</summary>
    public const float TimeOutSeconds = 8;

    /// <summary>A frame holds little more; the rest is for the token.</summary>
    const int MostBytes = 65_000;

    static readonly HashSet<int> Lost = [ErrorCodeConnectionError, ErrorCodeProtocolError, ErrorCodeProtocolDataProcessingError];

    static readonly byte[] CheckPrefix = Encoding.ASCII.GetBytes(BuildSettings.RequestCheckPrefix + "0");

    /// <param name="callBack">Called once; within this call when there is no network.</param>
    /// <param name="ifForce">The player has to wait, and is told when it fails.</param>
    /// <param name="ifCache">It must arrive, if need be later: then the answer here has the code 9999.</param>
    public void SendMessage(IMessageExtention? message, Action<IAnswer>? callBack, bool ifForce, bool ifCache)
    {
        if (message == null)
        {
            GLog.LogError("NetworkManager == SendMessage message is null!!!");
            return;
        }
        if (ifForce) QevGame.UI.ShowNetDoing(true);
        void Finish(IAnswer answer) => this.Finish(message, answer, callBack, ifForce);
        if (message.CalculateSize() > MostBytes)
        {
            GLog.LogError("NetworkManager == message {0} is too long to be sent", message.GetMessageId());
            Finish(PackageFactory.CreateErrorMessage(message, ErrorCodeProtocolDataProcessingError));
        }
        // A login must not wait for requests that may need it.
        else if (message is UserLoginRequest || !ifForce && !ifCache) Ask(message, null, Finish);
        else SendInOrder(message, Finish, ifCache);
    }

    void Finish(IMessageExtention message, IAnswer answer, Action<IAnswer>? callBack, bool ifForce)
    {
        try
        {
            callBack?.Invoke(answer);
            // That a battle has to be reported later is told too, unless the player is offline and knows it. Only he can make room on a disk.
            if (!IsOfAnother(message) && (ifForce || answer.Code == Const.ErrorCode.ServerDisk || answer.Code == DefaultErrorCode && NetworkManager.IsNetConnect)) DealWithErrorCode(message, answer);
        }
        finally
        {
            if (ifForce) QevGame.UI.ShowNetDoing(false);
        }
    }

    /// <summary>
    /// Asks until the answer is final: again with a new number when the old one or the answer was out of date, again with the same key when the answer
    /// was lost, and once more after a login when the token was out of date or nobody knows what the server did. Never for anybody else than
    /// the player who asked.
    /// </summary>
    /// <param name="key">The server carries a request out once, however often it comes with the same key.</param>
    void Ask(IMessageExtention message, string? key, Action<IAnswer> done, Tries tries = default)
    {
        if (IsOfAnother(message))
        {
            done(PackageFactory.CreateErrorMessage(message, DefaultErrorCode));
            return;
        }
        if (message is IRequest { CommonParams: { } sender } && NetworkManager.ParamToken is not "" and var token) sender.AccessToken = token;
        Prepare(message, key).Send(call =>
        {
            var answer = IsOfAnother(message) ? PackageFactory.CreateErrorMessage(message, DefaultErrorCode) : Read(call, message);
            bool lost = Lost.Contains(answer.Code);
            if ((answer.Code == StaleNumber || IsOvertaken(answer)) && tries.Resends < MostResends)
            {
                if (answer.Code == StaleNumber) GLog.LogError("{0}.SendWebRequest id:{1} code == 100", nameof(HttpNetManager), message.GetMessageId());
                TakeNewNumber(message);
                Ask(message, key, done, tries with { Resends = tries.Resends + 1 });
            }
            else if (lost && key != null && tries.Repeats < MostRepeats)
                Timers.After(RepeatPause, () => Ask(message, key, done, tries with { Repeats = tries.Repeats + 1 }), unscaled: true);
            else if (!tries.AfterLogin && message is not UserLoginRequest && (answer.Code == Const.ErrorCode.AccessTokenError || lost && MayPart(message, key)))
            {
                GLog.LogError("{0}.SendMessage sendcode:{1} receivecode:{2} start ", nameof(HttpNetManager), message.GetMessageId(), answer.Code);
                NetworkManager.Login(_ =>
                {
                    TakeNewNumber(message);
                    Ask(message, key, done, tries with { AfterLogin = true });
                }, _ => End());
            }
            else End();

            void End()
            {
                if (lost && MayPart(message, key)) NetworkManager.LogInFirst();
                done(answer);
                if (answer is ErrorMsg notice) DealWithErrorMsg(notice, message);
            }
        });
    }

    /// <summary>A login tells the whole player, and would put back what was done since the server answered it.</summary>
    static bool IsOvertaken(IAnswer answer) =>
        answer is UserLoginResponse { Code: 0 } login && GameDataHub.User.Account is var account && login.UserId == account.UserId && account.IsOvertaken(login.AnswerNumber);

    /// <summary>Whoever asked has signed out, and somebody else has signed in.</summary>
    static bool IsOfAnother(IMessageExtention message) =>
        message is IRequest { CommonParams: { } sender } && sender.AccountId != PlatformHelper.Platform.channelUniqId;

    /// <summary>The server may have done it, and nothing here would ever ask again.</summary>
    bool MayPart(IMessageExtention message, string? key) => key != null && !_journal.Holds(key) && PackageFactory.CreateAnswer(message) is IChangingAnswer;

    static void TakeNewNumber(IMessageExtention message)
    {
        if (message is IRequest { CommonParams: { } sender }) sender.TransId = NetworkManager.GetCommonParams().TransId;
    }

    static HttpCall Prepare(IMessageExtention message, string? key)
    {
        byte[] frame = Frame.Write(message);
        var call = new HttpCall("PUT", NetworkGlobalDefine.HTTP_SERVER_URL) { Body = frame, Timeout = GetTimeOutSeconds(message) };
        call.Headers["QevVersion"] = $"{NetworkGlobalDefine.HTTP_PROTO_VERSION}";
        call.Headers["QevTime"] = "0";
        if (key != null) call.Headers["messageGuid"] = key;
        call.Headers["QevCheck"] = Convert.ToHexString(SHA256.HashData([.. CheckPrefix, .. frame]));
        call.Headers["QevType"] = $"{message.GetMessageId()}";
        call.Headers["GAME_PLATFORM"] = "Android";
        return call;
    }

    /// <summary>The server asks others about purchases before it answers.</summary>
    static float GetTimeOutSeconds(IMessageExtention message) =>
        message.GetMessageId() is PackageID.PayInAppPurchaseRequest or PackageID.PayAndroidQueryResultRequest ? TimeOutSecondsLong : TimeOutSeconds;

    static IAnswer Read(HttpCall call, IMessageExtention message)
    {
        string error = call.Error;
        int code = call.Result switch
        {
            HttpResult.NoConnection => ErrorCodeConnectionError,
            HttpResult.HttpError => ErrorCodeProtocolError,
            HttpResult.Unreadable => ErrorCodeProtocolDataProcessingError,
            _ => 0,
        };
        if (code == 0)
        {
            if (Frame.Read(call.Bytes, out error) is IAnswer answer)
            {
                TakeChanges(answer);
                return answer;
            }
            code = ErrorCodeProtocolDataProcessingError;
        }
        GLog.LogError("NetworkManager == RequestResultErrorCode:{0}  RequestNetworkError:{1}", code, error);
        return PackageFactory.CreateErrorMessage(message, code);
    }

    static void TakeChanges(IAnswer answer)
    {
        if (answer is not IChangingAnswer { CommonData: { } changes }) return;
        QevGame.Sdk.Analytics?.SetGetRequestId(answer.GetMessageId() - 1);
        // Whoever asked gets his answer even when a record cannot take it.
        try { GameUtils.HandelResponse.HandleResponse_CommonDataInternal(changes); }
        catch (Exception e) { Log.Exception(e); }
    }

    readonly record struct Tries(int Resends, int Repeats, bool AfterLogin);
}
