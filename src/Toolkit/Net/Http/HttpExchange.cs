/*
 * Turns a request record into a body and the raw answer into a typed response or an error report,
 * while derived classes do the actual sending in Send. WaitSendUpdate makes the JSON, encrypts it
 * if asked and passes it on. For the way back there are TextOf, which decrypts and decodes, and
 * then ReportAnswer or ReportError, which call the listeners. What a listener throws is logged and
 * goes no further.
 */
using System.Text;

namespace Quarn.Tool.Http;

/// <summary>What all ways to send have in common: one body, one answer, one report.</summary>
public abstract class HttpExchange<TResponse>(string url, object? requestData, HTTPMethodType methodType, int timeOut, bool useCrypto)
    : HttpObject(url, requestData, useCrypto)
{
    protected const int Failed = 4, Fine = 200, NotModified = 304;

    internal HttpFinishEvent<TResponse>? onFinish;

    protected HTTPMethodType MethodType { get; } = methodType;

    /// <summary>In seconds.</summary>
    protected int TimeOut { get; } = timeOut;

    protected Dictionary<string, string> Headers { get; } = [];
    protected string ContentType => UseCrypto ? "application/octet-stream" : "application/json";

    public override void SetHeader(string key, string value) => Headers[key] = value;

    protected override void WaitSendUpdate()
    {
        try
        {
            // No record means no body at all, rather than the JSON text null.
            string? json = RequestData == null ? null : DataConvert.ToJson(RequestData);
            byte[]? body = json == null ? null : Encoding.UTF8.GetBytes(json);
            MarkSent();
            Send(json, UseCrypto && body != null ? httpManager.EnCryptData(body) : body);
            // With encryption on, the plain body is kept out of the log.
            QuarnLog.LogFormat(httpManager.Tag, "[HttpRequest+Send]: URL = {0},body = {1}", Url, UseCrypto ? null : json);
            SendStartEvent();
        }
        catch (Exception failure)
        {
            // Has to come before Dispose: DisposeNoGcCode drops onError, and the report would
            // reach nobody.
            ReportError(Failed, failure.ToString(), null);
            Dispose();
        }
    }

    protected abstract void Send(string? json, byte[]? body);

    protected override void DisposeNoGcCode()
    {
        OnFinshed();
        (onFinish, onError) = (null, null);
    }

    protected string TextOf(byte[] answer) => Encoding.UTF8.GetString(UseCrypto ? httpManager.DeCryptData(answer) : answer);

    /// <param name="unreadable">What is told when nobody can read the answer.</param>
    protected void ReportAnswer(string text, string unreadable)
    {
        if (DataConvert.FromJsonNoLog<TResponse>(text) is not { } response)
        {
            ReportError(Failed, unreadable, text);
            return;
        }
        // An exception from the listener is only logged, not passed to onError, so one answer is
        // not told both as a success and as a failure.
        try { onFinish?.Invoke(response); }
        catch (Exception failure) { QuarnLog.LogErrorFormat(httpManager.Tag, "response called error : {0}, {1}", Url, failure); }
    }

    /// <summary>A code in the answer itself says more than that of the exchange.</summary>
    protected void ReportError(int code, string message, string? answer)
    {
        // An exchange code of 500 with {"code":1203} in the answer is told as 1203; with
        // {"code":0} it stays 500.
        if (DataConvert.FromJsonNoLog<HttpBaseResponse>(answer) is { code: >= 1 } told) code = told.code;
        // Listeners get JSON that holds both the message and the raw answer, or the bare message
        // if that cannot be made.
        string text = DataConvert.ToJson(new HttpErrorObject { responseJson = answer, errorMessage = message }) ?? message;
        try { onError?.Invoke(code, text, Url); }
        catch (Exception failure) { QuarnLog.LogErrorFormat(httpManager.Tag, "onError called error : {0}, {1}", Url, failure); }
    }
}
