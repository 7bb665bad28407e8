namespace Brimwold;

/// <summary>What kind of offer is bought for money.</summary>
public enum EIAPTYpe { Diamond, ChapterGift, LevelInvest, DailyPurchase, LimitedOffer }
