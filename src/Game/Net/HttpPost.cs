using System.Text;

namespace Brimwold;

/// <summary>Posts JSON to services that do not speak in frames.</summary>
public sealed class HttpPost : SingleClass<HttpPost>
{
    /// <param name="callback">Hears whether there was a good answer, and its text.</param>
    public void Post(string url, string json, Action<bool, string>? callback) =>
        new HttpCall("POST", url) { Body = Encoding.UTF8.GetBytes(json), Headers = { ["Content-Type"] = "application/json" } }.Send(call =>
        {
            GLog.Log("status code {0}", call.Status);
            bool answered = call.Result == HttpResult.Success;
            if (!answered) GLog.LogError("{0}: {1}", url, call.Error);
            callback?.Invoke(answered, answered ? call.Text : "");
        });
}
