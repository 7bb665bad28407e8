using System.Collections.Concurrent;

namespace Brimwold;

/// <summary>Brings what networks tell on threads of their own to the game, in its order and one a frame.</summary>
public sealed class MsgQueue
{
    readonly ConcurrentQueue<Action> _executionQueue = new();

    /// <summary>For any thread.</summary>
    public void Run(Action action) => _executionQueue.Enqueue(action);

    public void Update()
    {
        if (_executionQueue.TryDequeue(out var action)) action();
    }
}
