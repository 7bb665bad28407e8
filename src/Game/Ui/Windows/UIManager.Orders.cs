using Brimwold.UI;

namespace Brimwold;

// Which window lies over which.
public sealed partial class UIManager
{
    const int OrderStep = 20;

    /// <summary>Of the open windows without a fixed order.</summary>
    readonly Dictionary<WindowID, int> _orders = [];

    /// <summary>0 when no such window is open.</summary>
    public int GetTopOrder() => _orders.Count == 0 ? 0 : _orders.Values.Max();

    /// <summary>How far a canvas of this order would stand from the eye.</summary>
    public static int GetPlaneDistance(int order) => 200 - 10 * order;

    /// <summary>Moves an open window to another place, or over all others.</summary>
    internal void SetWindowOrder(UIBase window, int? order = null)
    {
        int place = order ?? GetTopOrder() + OrderStep;
        window.SetSortingOrder(place);
        if (_orders.ContainsKey(window.WindowId)) _orders[window.WindowId] = place;
    }

    /// <summary>Over all others, unless it has a place already.</summary>
    void PushWindowOrder(WindowID id) => _orders.TryAdd(id, GetTopOrder() + OrderStep);

    void RemoveWindowOrder(WindowID id) => _orders.Remove(id);
    int GetWindowOrder(WindowID id) => _orders.GetValueOrDefault(id);
}
