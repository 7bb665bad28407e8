/*
 * Starts its steps without waiting between them and counts their ends in Index; the last to
 * complete completes the group with code 0, while a failure passes its code and message to Fail.
 */
namespace Brimwold;

/// <summary>Steps side by side. The first that fails ends them all.</summary>
public sealed class ActionProcessParallel : ActionProcessGroup
{
    public ActionProcessParallel() => Name = nameof(ActionProcessParallel);

    protected override void OnStart()
    {
        base.OnStart();
        // With no steps, no callback would ever end the group.
        if (mProcessList.Count == 0) OnComplete();
        // Walks a copy because a step may end inside Start and lead to Clear; the state check then
        // holds back the rest.
        foreach (var step in mProcessList.ToArray())
            if (state == ActionState.start) step.Start(OnOneComplete, OnOneError);
    }

    void OnOneComplete(IActionProcess? step)
    {
        if (++Index < mProcessList.Count) return;
        code = 0;
        OnComplete();
        Clear();
    }

    void OnOneError(IActionProcess? step)
    {
        Fail(step?.code ?? -1, step?.errorMsg);
        Clear();
    }
}
