namespace Quarn.Event;

/// <summary>One receiver and the object that it belongs to.</summary>
public sealed class EventObject(object? pTar, Action<object?> pDel)
{
    public object? Target { get; } = pTar;
    public Action<object?> EventDelgate { get; } = pDel;

    /// <summary>A receiver with an owner is bound to an object; a free function has none.</summary>
    public bool IsLife => Target == null == (EventDelgate.Target == null);

    /// <summary>What fails is logged.</summary>
    public void Call(object? pObject)
    {
        try { EventDelgate(pObject); }
        catch (Exception failure) { QuarnLog.LogError(EventDispatch.Tag, failure); }
    }
}
