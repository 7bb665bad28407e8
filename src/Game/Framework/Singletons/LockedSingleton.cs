namespace Pellack.Framework.Core;

/// <summary>A plain object that exists once, whichever thread asks for it first.</summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    static readonly Lock Locker = new();

    public static T Instance
    {
        get
        {
            lock (Locker) return OnePerRun<T>.Instance;
        }
    }
}
