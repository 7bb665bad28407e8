namespace Brimwold;

/// <param name="code">By this letter all others name it.</param>
/// <param name="slotId">How the network calls it.</param>
public sealed record AdsSlot(char code, string slotId);

/// <param name="slots">See <see cref="CombinedDriver"/>; empty for all there are.</param>
public sealed record AdsPlacement(string name, string slots);

/// <summary>Which slots there are, and what each adapter shows. An adapter's number is its place in the list.</summary>
public sealed record AdsConfiguration
{
    public AdsSlot[] rewardedSlots { get; init; } = [];
    public AdsPlacement[] rewarded { get; init; } = [];

    /// <summary>Adverts without a reward; no network here has any.</summary>
    public AdsPlacement[] interstitial { get; init; } = [];

    /// <summary>Fills the slots.</summary>
    public RewardVideoNetwork Network { get; init; } = new TownVideos();
}
