using Brimwold.UI;

namespace Brimwold;

/// <summary>Tells what the player lacks, and where to get it.</summary>
public sealed partial class PopMaterialNeededPanelCtrl : UIBase
{
    /// <param name="items">Any of them would do.</param>
    /// <param name="onJump">The player goes there.</param>
    public sealed record MaterialNeededData(Action? onJump, int lackCount, DropItemData[] items);
}
