namespace Brimwold;

/// <summary>An advert that was asked for, and who hears of it.</summary>
sealed record AdsShow(AdPlacement Source, Action? OnShow, Action? OnClick, Action? OnReward, Action? OnClose, string Arg)
{
    public static AdsShow None { get; } = new(AdPlacement.eNone, null, null, null, null, "");
}
