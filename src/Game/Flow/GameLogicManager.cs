/*
 * Holds the current phase and swaps it through one iterator, Change, which ChangeStrategy either
 * drains at once or hands to Main.mainObject as a routine. Phase objects come from Makers on first
 * use and stay in _strategies, so their fields survive from visit to visit. Until Change reaches
 * its last steps the old phase stays in _current and still gets the frames and the back key.
 */
namespace Brimwold;

/// <summary>Leads the game from phase to phase, and passes each frame and the back key to the current one.</summary>
public sealed class GameLogicManager : SingleClass<GameLogicManager>, IUpdate
{
    static readonly Dictionary<GameLogicState, Func<GameLogicStrategy>> Makers = new()
    {
        [GameLogicState.StartLoading] = static () => new GameLogicStartLoading(),
        [GameLogicState.Login] = static () => new GameLogicLogin(),
        [GameLogicState.Outside] = static () => new GameLogicMain(),
        [GameLogicState.InGame] = static () => new GameBattleStrategy(),
    };

    readonly Dictionary<GameLogicState, GameLogicStrategy> _strategies = [];
    internal GameLogicStrategy? _current;

    /// <param name="immediate">Within this call; otherwise over the ends of the next two frames.</param>
    public void ChangeStrategy(GameLogicState state, bool immediate)
    {
        GLog.Log("ChangeStrategy id : {0}", (int)state);
        if (!_strategies.TryGetValue(state, out var next))
        {
            next = CreateStrategy((int)state);
            if (next == null)
            {
                GLog.Log("ChangeStrategy strategy == null return.");
                return;
            }
            _strategies.Add(state, next);
        }
        // Runs on every visit, before the old phase hears of the change.
        next.Init();
        GLog.Log("ChangeStrategy id : {0} init end", (int)state);
        var change = Change(next);
        if (!immediate)
        {
            Main.mainObject.StartRoutine(change);
            return;
        }
        // Steps past the waits without waiting, so _current is already the next phase when the
        // loop ends.
        while (change.MoveNext()) { }
        GLog.Log("GameLogicManager.ChangeStrategy curStratgy : {0} type : {1}", (int)state, _current!.GetType().Name);
    }

    public GameLogicState GetCurrentStrategyType() => _current?.GetStrategyType() ?? GameLogicState.None;

    /// <summary>Null for an id without a phase.</summary>
    public static GameLogicStrategy? CreateStrategy(int id)
    {
        if (!Makers.TryGetValue((GameLogicState)id, out var make)) return null;
        var strategy = make();
        strategy.OnCreate();
        return strategy;
    }

    public override void OnUpdate(float deltaTime)
    {
        _current?.OnUpdate();
        if (Input.WentDown(Key.Escape) && !BackKey.Press()) _current?.OnAndroidBack();
    }

    public override void Pause(bool pause)
    {
        if (!pause && _current is GameLogicMain) NetworkManager.TryLogin();
    }

    IEnumerator<Wait> Change(GameLogicStrategy next)
    {
        // On the very first change nothing is current, so there is one wait instead of two.
        if (_current != null)
        {
            _current.BeforeEnterNextStratgy();
            yield return Wait.EndOfFrame;
        }
        next.Enter();
        yield return Wait.EndOfFrame;
        // The order matters when a phase changes to itself: with EnterAfter first, Exit would tear
        // down what had just been built.
        _current?.Exit();
        _current = next;
        next.EnterAfter();
    }
}
