namespace Brimwold;

/// <summary>The start panel: splash, agreement, sign-in.</summary>
public sealed partial class GameLogicLogin : GameLogicStrategy
{
    public GameLogicState GetStrategyType() => GameLogicState.Login;
}
