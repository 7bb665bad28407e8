namespace Brimwold;

/// <summary>The phases of the game.</summary>
public enum GameLogicState { None, StartLoading, Login, Outside, InGame }
