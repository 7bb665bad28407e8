namespace Brimwold.UI;

/// <summary>A cell of a list: keeps what it shows. Those that derive from it draw it too.</summary>
public class ItemRender : Component
{
    public Action<object>? OnClickEvent, onClickUse;

    [NotKept] public object? Data { get; protected internal set; }
    [NotKept] public int Index { get; set; }
    [NotKept] internal string UniqueId { get; set; } = "";

    public virtual void Init(int index, object data, Action<object>? click, Action<object>? use)
    {
        (Index, Data) = (index, data);
        (OnClickEvent, onClickUse) = (click, use);
    }

    public virtual void UpdateData(object data) => Data = data;

    /// <summary>What is worn may have changed.</summary>
    public virtual void UpdateWearUI() { }
}
