namespace Brimwold;

/// <summary>Where a task is done.</summary>
public enum TaskJumpType { eMain = 1, eDaily = 2, eNotJump = 3 }
