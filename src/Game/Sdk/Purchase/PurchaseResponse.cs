using Proto.Common;
using Proto.Pay;
using Proto.Shop;

namespace Brimwold;

/// <summary>What a purchase has brought.</summary>
/// <param name="Code">0, or why the game itself refused it.</param>
/// <param name="CommonData">The goods; they are in the records already.</param>
/// <param name="TotalRechargeAmount">All that the player has ever paid, in yuan.</param>
/// <param name="RechargeId">The row of the shop.</param>
/// <param name="DiamondsConfig">The packs of diamonds as they are offered now.</param>
public sealed record PurchaseResponse(uint Code, CommonData? CommonData = null, double TotalRechargeAmount = 0, uint RechargeId = 0, IReadOnlyList<DiamondsConfigDto>? DiamondsConfig = null)
{
    /// <summary>The player is too young to spend so much.</summary>
    public const uint Limited = uint.MaxValue;

    public static PurchaseResponse Of(PayAndroidQueryResultResponse answer) =>
        new(0, answer.CommonData, answer.TotalRechargeAmount, answer.RechargeId, answer.DiamondsConfig);

    public static PurchaseResponse Of(PayInAppPurchaseResponse answer) =>
        new(0, answer.CommonData, answer.TotalRechargeAmount, answer.RechargeId, answer.DiamondsConfig);
}
