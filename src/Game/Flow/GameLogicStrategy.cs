namespace Brimwold;

/// <summary>What the game does in one of its phases.</summary>
public interface GameLogicStrategy
{
    GameLogicState GetStrategyType();

    /// <summary>Once, when the object is made.</summary>
    void OnCreate() { }

    /// <summary>At the beginning of every change to this phase.</summary>
    void Init() { }

    void Enter() { }

    /// <summary>The phase is the current one now.</summary>
    void EnterAfter() { }

    void BeforeEnterNextStratgy() { }
    void Exit() { }
    void OnUpdate() { }
    void OnAndroidBack() { }
}
