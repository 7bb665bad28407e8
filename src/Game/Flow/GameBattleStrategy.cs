namespace Brimwold;

/// <summary>A battle.</summary>
public sealed partial class GameBattleStrategy : GameLogicStrategy
{
    public GameLogicState GetStrategyType() => GameLogicState.InGame;
}
