namespace Brimwold;

/// <summary>A manager that exists once; made when it is first asked for. It is a module only if the module manager registers it.</summary>
public abstract class SingleClass<T> : ManagerBase where T : SingleClass<T>, new()
{
    public static T Instance => OnePerRun<T>.Instance;
}
