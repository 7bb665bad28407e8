namespace Brimwold;

/// <summary>What opens an offer; the numbers stand in the table of offers.</summary>
public enum LimitGiftTrigger
{
    eNone = 0, eBattleLose = 101, eUserLevel = 102, eLoginTotal = 103, eThanksGiving = 201, eDayGiftPack = 301, eWeekGiftPack = 302,
    eMonthGiftPack = 303,
}
