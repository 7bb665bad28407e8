/*
 * Widens what events can carry and how they are read. On the way in, values are wrapped as
 * EventValue and put into an Event that goes to the dispatcher's PushEvent. On the way out, the
 * getters read one field of the value at an index. CopyArgs builds a new event from two others and
 * leaves both as they were.
 */
using System.Numerics;
using static Brimwold.EventValue;

namespace Brimwold;

/// <summary>Arguments of events as any kind of number, for developers, and from event to event.</summary>
public static class EventArguments
{
    /// <summary>
    /// The typed methods wrap with Of and push with false, so not immediately. The debug one wraps
    /// with OfAny, takes null args as none, and uses at most narg of them; a narg beyond the array
    /// just takes them all.
    /// </summary>
    extension(EventDispatcher dispatcher)
    {
        public void PushEventDelay<T0, T1>(int eventID, T0 arg0, T1 arg1) => dispatcher.PushEvent(new EventDispatcher.Event(eventID, Of(arg0), Of(arg1)), false);

        public void PushEventDelay<T0, T1, T2>(int eventID, T0 arg0, T1 arg1, T2 arg2) =>
            dispatcher.PushEvent(new EventDispatcher.Event(eventID, Of(arg0), Of(arg1), Of(arg2)), false);

        /// <summary>Arguments as a developer gives them: each takes its kind from its value.</summary>
        public void PushEventForDebug(int eventID, object?[]? args, int narg, bool immediately) =>
            dispatcher.PushEvent(new EventDispatcher.Event(eventID, [.. (args ?? []).Take(narg).Select(OfAny)]), immediately);
    }

    extension(EventDispatcher.Event target)
    {
        // The getters below do not compare this type with the field they read, nor convert between
        // kinds. A caller who is unsure of the kind asks here first.
        public int GetValueType(int index) => target.GetValue(index).type;
        public byte GetByte(int index) => target.GetValue(index).b;
        public sbyte GetSByte(int index) => target.GetValue(index).sb;
        public char GetChar(int index) => target.GetValue(index).c;
        public short GetShort(int index) => target.GetValue(index).s;
        public long GetLong(int index) => target.GetValue(index).l;
        public ushort GetUShort(int index) => target.GetValue(index).us;
        public uint GetUInt(int index) => target.GetValue(index).ui;
        public ulong GetULong(int index) => target.GetValue(index).ul;
        public float GetFloat(int index) => target.GetValue(index).f;
        public double GetDouble(int index) => target.GetValue(index).d;
        public Vector2 GetVector2(int index) => target.GetValue(index).v2;
        public Vector3 GetVector3(int index) => target.GetValue(index).v3;
        public Vector4 GetVector4(int index) => target.GetValue(index).v4;
        public nint GetIntPtr(int index) => target.GetValue(index).p;

        /// <summary>The event with some arguments of another one. The same event where there are not so many.</summary>
        public EventDispatcher.Event CopyArgs(EventDispatcher.Event src, int srcStartIndex, int startIndex, int count)
        {
            // Both ranges must fit completely, otherwise nothing is copied, not even the part that
            // would fit.
            if (count <= 0 || srcStartIndex < 0 || startIndex < 0 || srcStartIndex + count > src.narg || startIndex + count > target.narg) return target;
            var args = new EventValue[target.narg];
            // With four arguments in the target, srcStartIndex 0, startIndex 1 and count 2, slots
            // 1 and 2 take source arguments 0 and 1, while slots 0 and 3 keep their own.
            for (int i = 0; i < args.Length; i++) args[i] = i >= startIndex && i < startIndex + count ? src.GetValue(srcStartIndex + i - startIndex) : target.GetValue(i);
            return new(target.eventID, args);
        }
    }

    static EventValue OfAny(object? value)
    {
        var result = new EventValue();
        result.SetAny(value);
        return result;
    }
}
