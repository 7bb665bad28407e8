using System.Numerics;

namespace Qev.UI;

/// <summary>More of <see cref="InfinityScrollGroup"/>.</summary>
public static class InfinityScrollSteps
{
    extension(InfinityScrollGroup group)
    {
        /// <summary>Jumps to the line of an item.</summary>
        public void ScrollToItem(int itemIndex)
        {
            if (itemIndex < 0 || itemIndex >= group._itemCount) return;
            var view = group.scrollRect;
            view.Stop();
            view.Content!.AnchoredPosition = view.Content.AnchoredPosition.WithElement(group.Axis, -group.PlaceOf(itemIndex)[group.Axis]);
        }

        /// <summary>The callback fills a cell whenever it gets another item.</summary>
        public void RegUpdateCallback(Action<int, Node> callback) => group._callbacks.Add((callback, callback));

        public void UnRegUpdateCallback(Delegate callback) => group._callbacks.RemoveAll(known => known.Callback.Equals(callback));
    }
}
