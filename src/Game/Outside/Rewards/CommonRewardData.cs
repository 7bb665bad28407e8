namespace Brimwold;

/// <summary>What the window of rewards shows.</summary>
/// <param name="noCurrencyFly">The currencies stay where they are: the counters have them already.</param>
/// <param name="titleArg">A number in the title of some kinds.</param>
/// <param name="trunk">The chest in which it all lies, as a skin of the figure; null for none.</param>
public sealed record CommonRewardData(List<DropItemData> rewards, CommonRewardTitleType titleType = CommonRewardTitleType.eCommon, Action? onClose = null,
    bool noCurrencyFly = false, int titleArg = 0, string? trunk = null);
