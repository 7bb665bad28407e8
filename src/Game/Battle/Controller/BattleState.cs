namespace Brimwold;

/// <summary>The phases of a run.</summary>
public enum BattleState { Outside, EnterGame, InGame, GameOver }
