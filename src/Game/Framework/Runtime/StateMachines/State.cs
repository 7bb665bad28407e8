namespace Pellack.Framework.Game;

/// <summary>One state of a <see cref="StateMachine"/>. Its callbacks run in the order in which they were added.</summary>
public sealed class State(int name)
{
    public readonly int Name = name;

    /// <summary>For the owner's use, as is <see cref="Duration"/>.</summary>
    public float Timer;
    public float Duration;

    public Action? OnEnterStateAction;

    /// <summary>Runs when this state is entered, before the others, and takes the name of the one that was left; 0 for none.</summary>
    public Action<int>? OnExitSpecificStateAction;

    public Action? OnExitStateAction;

    /// <summary>Takes the seconds of the frame.</summary>
    public Action<float>? OnUpdateStateAction;

    public State AddEnterAction(Action? action)
    {
        OnEnterStateAction += action;
        return this;
    }

    public State AddUpdateAction(Action<float>? action)
    {
        OnUpdateStateAction += action;
        return this;
    }
}
