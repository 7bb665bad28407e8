namespace Qev;

/// <summary>Gives out again what came back last.</summary>
public class EngineObjectPool<T>(Func<T> actionCreate, Action<T>? actionOnGet = null, Action<T>? actionOnRelease = null) where T : class
{
    readonly Stack<T> _stack = [];

    /// <summary>How many it has made.</summary>
    public int countAll { get; private set; }
    public int countActive => countAll - countInactive;
    public int countInactive => _stack.Count;

    public T Get()
    {
        if (!_stack.TryPop(out var element))
        {
            element = actionCreate();
            countAll++;
        }
        actionOnGet?.Invoke(element);
        return element;
    }

    /// <summary>Everything comes back once: otherwise two would use it.</summary>
    public void Release(T element)
    {
        if (_stack.TryPeek(out var last) && ReferenceEquals(last, element))
        {
            HLog.LogError("Internal error. Trying to destroy object that is already released to pool.");
            return;
        }
        actionOnRelease?.Invoke(element);
        _stack.Push(element);
    }

    /// <summary>All that wait, as they are: nobody uses them any more.</summary>
    protected IEnumerable<T> TakeIdle()
    {
        while (_stack.TryPop(out var element)) yield return element;
    }
}
