/*
 * Starts the step at Index and moves on when it reports a good end, until none is left or one
 * fails. An empty sequence ends well at once.
 */
namespace Brimwold;

/// <summary>Steps one after the other. The first that fails is the last.</summary>
public sealed class ActionProcessSeqence : ActionProcessGroup
{
    public ActionProcessSeqence() => Name = nameof(ActionProcessSeqence);

    protected override void OnStart()
    {
        base.OnStart();
        RunNext();
    }

    void RunNext()
    {
        if (Index < mProcessList.Count)
        {
            mProcessList[Index].Start(OnOneComplete, OnOneError);
            return;
        }
        code = 0;
        OnComplete();
    }

    void OnOneComplete(IActionProcess? step)
    {
        Index++;
        // A step that throws while it starts ends the sequence as a failure, with the exception's
        // message and code -1.
        try { RunNext(); }
        catch (Exception e)
        {
            Log.Exception(e);
            Fail(-1, e.Message);
            RemoveAllEvents();
        }
    }

    void OnOneError(IActionProcess? step)
    {
        // The step is null when it refused to start, which gives code -1 and no message.
        Fail(step?.code ?? -1, step?.errorMsg);
        RemoveAllEvents();
    }
}
