namespace Brimwold;

/// <summary>For how long a gift pack is offered. Only those of the day are sold as yet. Texts are found by the names.</summary>
public enum GiftPackPeriod { Day, Week, Month }
