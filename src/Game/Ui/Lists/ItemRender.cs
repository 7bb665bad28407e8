namespace Brimwold.UI;

/// <summary>A cell of a list: keeps what it shows. Those that derive from it draw it too.</summary>
public class ItemRender : Component
{
    public Action<object>? OnClickEvent, onClickUse;

    [NotKept] public object? Data { get; protected set; }
    [NotKept] public int Index { get; set; }
    [NotKept] public string UniqueId { get; protected set; } = "";

    public virtual void Init(int index, object data, Action<object>? click, Action<object>? use)
    {
        (Index, Data) = (index, data);
        (OnClickEvent, onClickUse) = (click, use);
    }

    public virtual void Init(string uniqueId, int index, object data, Action<object>? click)
    {
        (UniqueId, Index, Data) = (uniqueId, index, data);
        OnClickEvent = click;
    }

    public virtual void UpdateData(object data) => Data = data;
    public virtual void UpdateData(object data, int index) => (Data, Index) = (data, index);
    public virtual void UpdateData(string uniqueId, object data) => (UniqueId, Data) = (uniqueId, data);
    public virtual void UpdateData(string uniqueId, object data, int index) => (UniqueId, Data, Index) = (uniqueId, data, index);

    /// <summary>What is worn may have changed.</summary>
    public virtual void UpdateWearUI() { }
}
