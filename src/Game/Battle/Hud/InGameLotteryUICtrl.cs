using Brimwold.UI;

namespace Brimwold;

/// <summary>Opens a chest: reels turn, and the hero learns what they stop at.</summary>
public sealed class InGameLotteryUICtrl : UIBase
{
    /// <param name="Rewards">Pairs whose second number is learned.</param>
    public sealed record LotteryParam(List<(int, int)> Rewards, int Gold);
}
