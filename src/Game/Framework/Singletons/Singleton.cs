namespace Qev;

/// <summary>A plain manager that exists once; made when it is first asked for.</summary>
public abstract class Singleton<T> : Singletonable where T : Singleton<T>, new()
{
    public static T Instance
    {
        get
        {
            var instance = OnePerRun<T>.Instance;
            instance.OnInstanceCreate();
            return instance;
        }
    }
}
