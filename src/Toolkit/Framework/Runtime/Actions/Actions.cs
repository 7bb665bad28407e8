/*
 * Supplies the kinds of action that the queue can hold: calls, waits on either clock, a group side
 * by side. An action sets itself up in OnInit, looks in OnUpdate whether it is over, and says so
 * with End. The queue and the group both read IsEnd after each update to know when to go on.
 */
namespace Brimwold;

public partial class ActionBasic
{
    public sealed class ActionDelegate : ActionBase
    {
        /// <summary>
        /// Callbacks with their arguments, set before the action runs. Those left null are skipped,
        /// so one action may make several of the calls, in the order of OnInit.
        /// </summary>
        public Action? action;
        public Action<bool>? actionbool;
        public bool resultbool;
        public Action<int>? actionint;
        public int resultint;
        public Action<string?>? actionstring;
        public string? resultstring;

        protected override void OnInit()
        {
            action?.Invoke();
            actionbool?.Invoke(resultbool);
            actionint?.Invoke(resultint);
            actionstring?.Invoke(resultstring);
            End();
        }

        protected override void OnForceEnd() { }
    }

    /// <summary>Stands still with the game.</summary>
    public sealed class ActionWait : ActionBase
    {
        public float startTime, waitTime;
        public bool ignoreTime;

        protected override void OnInit() => startTime = Updater.AliveTime;

        protected override void OnUpdate()
        {
            // Begun at 10 with a waitTime of 2, it ends in the first update at which the clock
            // reads 12 or more. A waitTime of zero or less ends in the first update.
            if (Updater.AliveTime - startTime >= waitTime) End();
        }

        protected override void OnForceEnd() { }
    }

    /// <summary>
    /// Start and check must both read the unscaled clock, since the two clocks may drift apart.
    /// </summary>
    public sealed class ActionWaitIgnoreTime : ActionBase
    {
        public float startTime, waitTime;

        protected override void OnInit() => startTime = Updater.unscaleAliveTime;

        protected override void OnUpdate()
        {
            if (Updater.unscaleAliveTime - startTime >= waitTime) End();
        }

        protected override void OnForceEnd() { }
    }

    /// <summary>Ends when all that are in it have ended; without any, never.</summary>
    public sealed class ActionParallel : ActionBase
    {
        public List<ActionBase>? list;
        public int endCount;

        public void Add(ActionBase a) => (list ??= []).Add(a);

        protected override void OnInit() => endCount = 0;

        protected override void OnUpdate()
        {
            // Taken once, so a child added by another child is not run in this pass.
            int count = list?.Count ?? 0;
            for (int i = 0; i < count; i++)
            {
                var child = list![i];
                if (child.IsEnd) continue;
                child.Init();
                child.Update();
                // Of three children, two end in frame 1 and one in frame 4: endCount goes to 2,
                // then 3, and the group ends in frame 4.
                if (child.IsEnd && ++endCount == count) End();
            }
        }

        protected override void OnForceEnd() => list?.ForEach(static child => child.ForceEnd());
    }

    /// <summary>Ends by its condition, or from outside.</summary>
    public class ActionUIBase : ActionBase
    {
        protected override void OnInit() { }
        protected override void OnForceEnd() { }
    }

    public sealed class ActionShowMaskUI : ActionBase
    {
        public bool show;

        protected override void OnInit() => End();
        protected override void OnForceEnd() { }
    }
}
