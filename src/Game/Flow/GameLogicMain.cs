namespace Brimwold;

/// <summary>The main screen.</summary>
public sealed partial class GameLogicMain : GameLogicStrategy
{
    public GameLogicState GetStrategyType() => GameLogicState.Outside;
}
