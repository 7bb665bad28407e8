namespace Pellack.Framework.Core;

/// <summary>A plain object that exists once, whichever thread asks for it first.</summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    static readonly Lock Locker = new();
    static T? _instance;

    public static T Instance
    {
        get
        {
            lock (Locker)
            {
                if (_instance != null) return _instance;
                App.Stopped += static () => _instance = null;
                return _instance = new T();
            }
        }
    }
}
