namespace Brimwold;

public partial class ActionBasic
{
    /// <summary>Something that takes its time. It ends by itself, by a condition or from outside, and can run again after a reset.</summary>
    public abstract class ActionBase
    {
        public string name = "";

        /// <summary>False when it begins: it ends at once.</summary>
        public Func<bool>? ConditionBase;
        public object? ConditionBase1Data;
        public Func<object?, bool>? ConditionBase1;

        /// <summary>True ends it.</summary>
        public Func<bool>? ConditionUpdate;

        /// <summary>False skips a frame.</summary>
        public Func<bool>? ConditionContinue;

        /// <summary>The frame in which it ended.</summary>
        public int mEndFrame;
        public bool mIsEnd, isInit;

        public bool IsEnd { get => mIsEnd; set => mIsEnd = value; }

        /// <summary>Begins it, unless it runs, or has ended in this very frame.</summary>
        public void Init()
        {
            if (isInit || mIsEnd && mEndFrame == Time.Frame) return;
            mIsEnd = false;
            OnInit();
            if (mIsEnd) return;
            isInit = true;
            if (ConditionBase?.Invoke() == false || ConditionBase1?.Invoke(ConditionBase1Data) == false) End();
        }

        public void Update()
        {
            if (mIsEnd) return;
            if (ConditionUpdate?.Invoke() == true) End();
            else if (ConditionContinue?.Invoke() != false) OnUpdate();
        }

        public void End()
        {
            (mEndFrame, mIsEnd, isInit) = (Time.Frame, true, false);
            OnEnd();
            OnEnd1();
        }

        public void ForceEnd()
        {
            if (mIsEnd) return;
            OnForceEnd();
            End();
        }

        public void Reset() => mIsEnd = isInit = false;

        protected abstract void OnInit();
        protected virtual void OnUpdate() { }
        protected abstract void OnForceEnd();
        protected virtual void OnEnd() { }
        protected virtual void OnEnd1() { }
    }
}
