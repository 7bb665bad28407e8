namespace Brimwold;

/// <summary>How critical all hits of a bullet are; with <see cref="UnifiedNone"/> each decides for itself.</summary>
public enum EnumCritUnified { None, UnifiedNone, Crit, SuperCrit, Seckill }
