namespace Brimwold;

/// <summary>The one object of a class; made when it is first asked for, and forgotten when the run ends.</summary>
static class OnePerRun<T> where T : class, new()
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
