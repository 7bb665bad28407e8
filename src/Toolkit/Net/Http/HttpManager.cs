/*
 * Builds requests, ties them to the caller's callback and drives them frame by frame. The methods
 * for the single HTTP verbs all lead to StartRequest, which sets up the request object and starts
 * it; Update then moves on those that are registered in _httpObjectMap. Success and failure arrive
 * at the same onComplete, through CallOnComplete or CallError. Destroying the manager disposes the
 * requests that are still registered.
 */
namespace Quarn.Tool.Http;

/// <summary>Sends records as JSON to a web service and brings typed answers. Each class that derives from it exists once.</summary>
public abstract partial class HttpManager<T> : HttpManagerBase, IHttpManager where T : HttpManager<T>, new()
{
    /// <summary>
    /// A static field of a generic class exists once for each T, so managers of different classes
    /// do not share it.
    /// </summary>
    static T? _sInstance;

    readonly Dictionary<int, HttpObject> _httpObjectMap = [], _slowHttpObjectMap = [];
    /// <summary>
    /// Used again in each frame to spare a new list; 100 is only the room it starts with, not a
    /// limit.
    /// </summary>
    readonly List<HttpObject> _updateList = new(100);

    /// <summary>
    /// Read when a request is built: changing it later does not touch those already started.
    /// </summary>
    public bool UseCrypto;

    /// <summary>Milliseconds after which a request is told to be slow; -1 = never.</summary>
    public long slowTimeBoundaries = -1;

    /// <summary>How many are slow now.</summary>
    public event Action<int>? OnHttpTimeTooLong;
    public event Action<HttpObject>? OnHttpStartEvent, OnHttpFinishedEvent;

    /// <summary>
    /// Makes the manager on first use, and again when it is asked for after UnInit.
    /// </summary>
    public static T Instance => _sInstance.Alive() ? _sInstance : _sInstance = new Node(typeof(T).Name) { Persistent = true }.Add<T>();

    public virtual string Tag => "Http";
    public Version defaultHttpVersion { get; set; } = new(1, 1);

    /// <summary>Go with every request that is started from now on.</summary>
    public Dictionary<string, string> publicHeaders { get; } = [];

    public static void UnInit()
    {
        // Goes by the field and not by Instance, which would create a manager only to destroy it.
        if (_sInstance.Alive()) _sInstance.Node.Destroy();
        _sInstance = null;
    }

    public void SetPublicHeader(string key, string value) => publicHeaders[key] = value;

    /// <param name="timeOut">In seconds.</param>
    /// <param name="isPamarsVaild">What <see cref="HttpManagerBase.IsParamsValid"/> says: true means that nothing is sent.</param>
    public HttpObject StartGetResponse<TResponse>(string url, object? requestData, HttpResponseEvent<TResponse>? onComplete, int timeOut, bool isPamarsVaild) =>
        StartRequest(url, HTTPMethodType.GET, requestData, onComplete, timeOut, isPamarsVaild);

    public HttpObject StartPost<TResponse>(string url, object? requestData, HttpResponseEvent<TResponse>? onComplete, int timeOut, bool isPamarsVaild) =>
        StartRequest(url, HTTPMethodType.POST, requestData, onComplete, timeOut, isPamarsVaild);

    public HttpObject StartPutSend<TResponse>(string url, object? requestData, HttpResponseEvent<TResponse>? onComplete, int timeOut, bool isPamarsVaild) =>
        StartRequest(url, HTTPMethodType.PUT, requestData, onComplete, timeOut, isPamarsVaild);

    public HttpObject StartDeleteSend<TResponse>(string url, object? requestData, HttpResponseEvent<TResponse>? onComplete, int timeOut, bool isPamarsVaild) =>
        StartRequest(url, HTTPMethodType.DELETE, requestData, onComplete, timeOut, isPamarsVaild);

    public HttpObject StartPatchSend<TResponse>(string url, object? requestData, HttpResponseEvent<TResponse>? onComplete, int timeOut, bool isPamarsVaild) =>
        StartRequest(url, HTTPMethodType.PATCH, requestData, onComplete, timeOut, isPamarsVaild);

    public HttpObject StartRequest<TResponse>(
        string url, HTTPMethodType method, object? requestData, HttpResponseEvent<TResponse>? onComplete, int timeOut, bool isPamarsVaild)
    {
        // Names the call in the logs, for example StartRequestSend+GET.
        string label = "StartRequestSend+" + method;
        HttpObject request = isPamarsVaild ? new HttpPamarsInvalid(url) : new HttpObjectLib<TResponse>(url, requestData, method, timeOut, UseCrypto)
        {
            slowTimeBoundaries = slowTimeBoundaries,
            onFinish = response => CallOnComplete(label, onComplete, url, requestData, response),
        };
        // The manager, the callbacks and the headers all have to be set before StartSend: sending
        // uses the manager to encrypt and to log, and a failure at that point is already reported
        // through onError.
        request.httpManager = this;
        request.onError = (code, message, _) => CallError(label, onComplete, url, code, message);
        foreach (var (key, value) in publicHeaders) request.SetHeader(key, value);
        request.StartSend();
        return request;
    }

    public void ClearAllHttpRequest()
    {
        // Copied and cleared first, so that a request which takes itself off the map while it is
        // disposed does not disturb the loop.
        HttpObject[] all = [.. _httpObjectMap.Values];
        _httpObjectMap.Clear();
        foreach (var request in all) request.Dispose();
    }

    void CallOnComplete<TResponse>(string label, HttpResponseEvent<TResponse>? onComplete, string url, object? requestData, TResponse response)
    {
        // Success is told with a null message and code 0. A listener that throws is logged
        // together with the request and the response, and the exception stops here.
        try { onComplete?.Invoke(response, null, 0); }
        catch (Exception failure)
        {
            QuarnLog.LogErrorFormat(Tag, "CallOnComplete:Fun = {0}, Url = {1},requestData = {2}, response = {3}", label, url, Json(requestData), Json(response));
            QuarnLog.LogErrorFormat(Tag, "CallOnComplete:{0}", failure);
        }
    }

    void CallError<TResponse>(string label, HttpResponseEvent<TResponse>? onComplete, string url, int code, string message)
    {
        // The default is null for a class but a zero value for a struct, so a listener should tell
        // failure by the message and not by the response.
        try { onComplete?.Invoke(default, message, code); }
        catch (Exception failure)
        {
            QuarnLog.LogErrorFormat(Tag, "[CallError]:Fun = {0} Url = {1},Code = {2}, ErrorMsg = {3}, error = {4}", label, url, code, message, failure);
        }
    }

    static string? Json(object? record) => record == null ? null : DataConvert.ToJson(record);

    /// <summary>Nobody hears of what was on its way.</summary>
    protected override void OnDestroy() => ClearAllHttpRequest();

    protected override void Update()
    {
        if (_httpObjectMap.Count == 0) return;
        _updateList.Clear();
        // A listener called from request.Update may start or end requests, and adding to the map
        // while it is walked would throw. With the copy, one started during this pass gets its
        // first Update from here in the next frame, and one removed during the pass may still get
        // an Update in this one.
        _updateList.AddRange(_httpObjectMap.Values);
        foreach (var request in _updateList) request.Update();
    }
}
