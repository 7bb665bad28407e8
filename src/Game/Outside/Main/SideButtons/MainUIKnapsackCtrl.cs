/*
 * Opens the bag and shows a red count on its button. Init reads the count once from
 * KnapsackManager; after that each event brings the new one.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>Leads to the bag.</summary>
public sealed class MainUIKnapsackCtrl : MainUIButtonBase
{
    public ButtonCtrl KnapsackButton = null!;
    public RedNodeCtrl RedCtrl = null!;

    public override void Init()
    {
        Bind(KnapsackButton, RedCtrl, WindowID.KnapsackPanel);
        RedCtrl.Value = KnapsackManager.OptionalPropsItemsCount;
        QevGame.Event.AddReceiver(EventType.RefreshMainUIKnapsackRedNode, OnItemsChanged);
    }

    public override void DeInit() => QevGame.Event.RemoveReceiver(EventType.RefreshMainUIKnapsackRedNode, OnItemsChanged);
    public override bool IsShow() => true;

    /// <summary>
    /// The count is the event's first argument, so whoever pushes it must pass an int there.
    /// </summary>
    void OnItemsChanged(EventDispatcher.Event evt) => RedCtrl.Value = evt.GetInt(0);
}
