namespace Brimwold;

/// <summary>How a run ended.</summary>
public enum EGameEndType { PlayerDead, Finish, KillApp, PauseQuit }
