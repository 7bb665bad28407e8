namespace Brimwold;

public sealed partial class EventDispatcher
{
    /// <summary>What every receiver takes. An argument that is not there reads as 0, false or null.</summary>
    public readonly struct Event(int eventID, params EventValue[] args)
    {
        public int eventID { get; } = eventID;
        public int narg => args?.Length ?? 0;

        public EventValue GetValue(int index) => (uint)index < (uint)narg ? args[index] : default;
        public bool GetBool(int index) => GetValue(index).bo;
        public int GetInt(int index) => GetValue(index).i;

        /// <summary>Null when there is no such argument.</summary>
        public bool? TryGetBool(int index) => (uint)index < (uint)narg ? GetBool(index) : null;

        /// <summary>Also for enumerations, which travel as objects.</summary>
        public object? GetObject(int index) => GetValue(index).o;

        public string? GetString(int index) => GetValue<string>(index);

        /// <summary>The object, when it is one of this type.</summary>
        public T? GetValue<T>(int index) => GetObject(index) is T value ? value : default;
    }
}
