namespace Brimwold;

/// <summary>States made of callbacks, by name.</summary>
public sealed class SimpleStateController : StateController<string>
{
    /// <summary>When the name is taken, the state that has it; null if that one is not made of callbacks.</summary>
    public SimpleState? CreateState(string statename)
    {
        if (Find(statename) is { } taken)
        {
            GLog.LogError("{0}.RegisterState state:{1} is already have", GetType().Name, statename);
            return taken as SimpleState;
        }
        var state = new SimpleState { StateName = statename };
        RegisterState(state);
        return state;
    }
}
