namespace Brimwold;

/// <summary>What the currency bar shows in its first place: stamina, or what talents cost.</summary>
public enum CurrencyShowMode { eNormal, eTalent }
