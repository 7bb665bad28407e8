namespace Brimwold;

/// <summary>Has one listener.</summary>
public abstract class BaseDriver : AdsDriver
{
    protected AdsCallback? callback;

    public abstract void Init(AdsCallback callback);
    public abstract bool isLoaded();
    public abstract bool isBusy();
    public abstract bool isPlaying();
    public abstract bool Show();

    /// <summary>Begins to fetch one.</summary>
    public abstract void doRequest();

    /// <summary>The network has not answered for too long: whatever it was asked for does not count any more.</summary>
    public virtual void GiveUp() { }

    public abstract string getName();
    public virtual void updateConfig(string config) { }
    public virtual AdsCallback? getCallback() => callback;
    public virtual void setCallback(AdsCallback? callback) => this.callback = callback;
}
