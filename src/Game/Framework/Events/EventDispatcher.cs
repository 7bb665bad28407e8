namespace Brimwold;

/// <summary>The event bus: receivers by the number of their event.</summary>
public sealed partial class EventDispatcher;
