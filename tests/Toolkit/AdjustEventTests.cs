/*
 * Checks which purchases and events are counted for attribution, and what is logged about those
 * that are not. The text of each row serves as its name and also selects the call in the switch; a
 * text without an arm of its own falls through to the event without a token.
 */
namespace Brimwold.Toolkit.Tests;

/// <summary>What an attribution service counts.</summary>
[Collection("Game")]
public sealed class AdjustEventTests : GameTest
{
    /// <summary>
    /// Diamonds count from index 0, coins do not. Complaints name the key that was looked up:
    /// chapter 1031 becomes stagenew31, the fourth bank piggybank4. The last two rows are refused
    /// without a word in the log.
    /// </summary>
    [Theory]
    [InlineData("the first diamonds", true, null), InlineData("coins before the first", false, "cannot find index:coin_0")]
    [InlineData("the box of a chapter", true, null), InlineData("the box of one too many", false, "cannot find chapter config:stagenew31")]
    [InlineData("the third piggy bank", true, null), InlineData("a fourth", false, "Adjust Cannot find : piggybank4")]
    [InlineData("a purchase", true, null), InlineData("a purchase without a price", false, "TrackAdjust_IAP originPrice is null!")]
    [InlineData("an event without a token", false, null), InlineData("a late chapter", false, null)]
    public void WhatIsUnknownIsToldByItsName(string what, bool isCounted, string? complaint)
    {
        Assert.Equal(isCounted, what switch
        {
            "the first diamonds" => SdkManager.TrackAdjust_PurchaseDiamond(0),
            "coins before the first" => SdkManager.TrackAdjust_DiamondBuyCoin(0),
            "the box of a chapter" => SdkManager.TrackAdjust_PurchaseChapterBox(1012),
            "the box of one too many" => SdkManager.TrackAdjust_PurchaseChapterBox(1031),
            "the third piggy bank" => SdkManager.TrackAdjust_PurchasePiggyBank(3),
            "a fourth" => SdkManager.TrackAdjust_PurchasePiggyBank(4),
            "a purchase" => SdkManager.TrackAdjust_IAP("gems", "$4.99"),
            "a purchase without a price" => SdkManager.TrackAdjust_IAP("gems", ""),
            "a late chapter" => SdkManager.TrackCompleteChapter(12),
            _ => SdkManager.IsAdjustEvent("game_start"),
        });
        // Only the end is compared, as the logged text may have something before it.
        if (complaint == null) Assert.Empty(Logged);
        else Assert.EndsWith(complaint, Assert.Single(Logged).Text);
    }

    [Fact]
    public void TheFirstStartCountsOnce()
    {
        Assert.True(SdkManager.TrackAdjust_AppStart());
        // The second call must be refused and logged, not passed over silently.
        Assert.False(SdkManager.TrackAdjust_AppStart());
        Assert.EndsWith("already tracked!!! app_start", Assert.Single(Logged).Text);
    }
}
