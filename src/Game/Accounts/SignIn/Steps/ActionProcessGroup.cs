/*
 * Keeps the steps and the black-board they share; a derived group decides how they run. Clearing
 * it also drops the steps, so they must be added again before the next Start.
 */
namespace Brimwold;

/// <summary>Steps with one black-board.</summary>
public abstract class ActionProcessGroup : AbstrackActionProcess
{
    protected readonly List<IActionProcess> mProcessList = [];
    readonly ActionProcessBlackBoard _blackBoard = new();

    /// <summary>How many steps are done.</summary>
    public int Index { get; protected set; }

    public void Add(IActionProcess? action)
    {
        if (action == null || action == this) return;
        mProcessList.Add(action);
        // ActionSqenceTask replaces this with its own black-board right after adding.
        action.BlackBoard = _blackBoard;
    }

    protected override void OnClear()
    {
        foreach (var step in mProcessList) step.Clear();
        mProcessList.Clear();
        _blackBoard.Clear();
        Index = 0;
    }
}
