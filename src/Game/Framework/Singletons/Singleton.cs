namespace Qev;

/// <summary>A plain manager that exists once; made when it is first asked for.</summary>
public abstract class Singleton<T> : Singletonable where T : Singleton<T>, new()
{
    static T? _instance;

    public static T Instance
    {
        get
        {
            if (_instance == null)
            {
                App.Stopped += static () => _instance = null;
                _instance = new T();
            }
            _instance.OnInstanceCreate();
            return _instance;
        }
    }
}
