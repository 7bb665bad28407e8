namespace Brimwold;

/// <summary>Calls as soon as it is its turn.</summary>
public sealed class TaskImmediately(Action? callback) : TaskWait(0, callback);
