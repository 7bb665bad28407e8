using Qev.UI;

namespace Brimwold.UI;

/// <summary>A list on an <see cref="InfinityScrollGroup"/> whose cells are all of one class.</summary>
public abstract class InfinityBase<T> : Component where T : Component
{
    public InfinityScrollGroup infinity = null!;
    public Node copyItem = null!;

    /// <summary>Cells that take turns.</summary>
    public int initDisplayCount = 40;

    /// <summary>Fills a cell that got another item.</summary>
    public Action<int, T>? updatecallback;

    public void Init(int itemcount)
    {
        infinity.UnRegUpdateCallback(UpdateChildCallbak);
        infinity.RegUpdateCallback<T>(UpdateChildCallbak);
        infinity.Init(initDisplayCount, itemcount, copyItem);
    }

    public void SetItemCount(int itemcount) => infinity.SetItemCount(itemcount);
    public void Refresh() => infinity.RefreshAll();

    void UpdateChildCallbak(int index, T cell) => updatecallback?.Invoke(index, cell);
}
