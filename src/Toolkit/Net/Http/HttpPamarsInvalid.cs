/*
 * Reports code 4 to onError from WaitSendUpdate, so a bad call fails through the same callback as
 * a sent one.
 */
namespace Quarn.Tool.Http;

/// <summary>Fails in the next frame without having been sent.</summary>
public sealed class HttpPamarsInvalid(string url) : HttpObject(url, null, false)
{
    const int InvalidParameters = 4;

    protected override void WaitSendUpdate()
    {
        // Removed and done before the handler runs, so one that throws cannot bring it back.
        httpManager.Remove(Key);
        State = HttpState.done;
        QuarnLog.LogErrorFormat(httpManager.Tag, "[StartRequest+PamarsInvalid]: Params is invaild. URL:{0}", Url);
        try { onError?.Invoke(InvalidParameters, "Params is invaild", Url); }
        catch (Exception failure) { QuarnLog.LogErrorFormat(httpManager.Tag, "Type:{0}, error:{1}", nameof(HttpPamarsInvalid), failure); }
    }
}
