namespace Quarn.Event;

/// <summary>The same, as operations of every object.</summary>
public static class EventStaticClass
{
    public static void RegEvent(this object pTarget, Type pType, Action<object?>? pRreceive) => EventDispatch.Reg(pTarget, pType, pRreceive);
    public static void RegEvent<T>(this object pTarget, Action<object?>? pRreceive) => EventDispatch.Reg(pTarget, typeof(T), pRreceive);
    public static void UnRegEvent(this object? pTarget, Type pType) => EventDispatch.UnReg(pTarget, pType);
    public static void UnRegEvent<T>(this object? pTarget) => EventDispatch.UnReg(pTarget, typeof(T));
    public static void UnRegAllEvent(this object? pTarget) => EventDispatch.UnRegAllEvent(pTarget);

    /// <summary>To those who wait for the type that is written, also without an object.</summary>
    public static void Send<T>(this object? target, T? pObject) => EventDispatch.Send(typeof(T), pObject);

    /// <summary>To those who wait for the type that the object has.</summary>
    public static void SendEvent(this object? target, object? pObject)
    {
        if (pObject != null) EventDispatch.Send(pObject.GetType(), pObject);
    }
}
