namespace Brimwold;

/// <summary>Passes on what it hears: of adverts to all, of a show to <see cref="exclusiveCallback"/>.</summary>
public sealed class CallbackRouter : CallbackManager, AdsCallback
{
    readonly List<AdsCallback> _callbacks = [];

    /// <summary>Who asked for the latest show. He hears nothing unless he was added; null lets everybody hear.</summary>
    public AdsCallback? exclusiveCallback { get; set; }

    public void AddCallback(AdsCallback callback) => _callbacks.Add(callback);
    public void RemoveCallback(AdsCallback callback) => _callbacks.Remove(callback);

    public void onRequest(AdsDriver sender, string networkName) => TellAll(listener => listener.onRequest(sender, networkName));
    public void onLoad(AdsDriver sender, string networkName) => TellAll(listener => listener.onLoad(sender, networkName));
    public void onFail(AdsDriver sender, string msg) => TellAll(listener => listener.onFail(sender, msg));
    public void onOpen(AdsDriver sender, string networkName) => TellOne(listener => listener.onOpen(sender, networkName));
    public void onClose(AdsDriver sender, string networkName) => TellOne(listener => listener.onClose(sender, networkName));
    public void onClick(AdsDriver sender, string networkName) => TellOne(listener => listener.onClick(sender, networkName));
    public void onReward(AdsDriver sender, string networkName) => TellOne(listener => listener.onReward(sender, networkName));

    void TellAll(Action<AdsCallback> tell)
    {
        // What they do may open windows that listen too.
        foreach (var listener in _callbacks.ToArray()) Guard.Call(listener, tell);
    }

    void TellOne(Action<AdsCallback> tell)
    {
        if (exclusiveCallback == null) TellAll(tell);
        else if (_callbacks.Contains(exclusiveCallback)) Guard.Call(exclusiveCallback, tell);
    }
}
