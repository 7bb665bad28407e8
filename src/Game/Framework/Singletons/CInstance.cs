namespace Brimwold;

/// <summary>A plain object that exists once; made when it is first asked for.</summary>
public abstract class CInstance<T> where T : CInstance<T>, new()
{
    static T? _instance;

    public static T Instance
    {
        get
        {
            if (_instance != null) return _instance;
            App.Stopped += static () => _instance = null;
            return _instance = new T();
        }
    }
}
