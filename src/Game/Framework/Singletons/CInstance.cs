namespace Brimwold;

/// <summary>A plain object that exists once; made when it is first asked for.</summary>
public abstract class CInstance<T> where T : CInstance<T>, new()
{
    public static T Instance => OnePerRun<T>.Instance;
}
